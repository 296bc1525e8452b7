/** The runtime's market object. Each operation takes a JSON string and responds with one. */
export interface Market {
  /** Signs in to the account of the app's store. */
  login(request: string, callback: (answer: string) => void): void;
  /** Opens the platform's own pages and services. */
  sendMessageToPlatform(request: string, callback: (answer: string) => void): void;
  /** Pays for one item. */
  cz(request: string, callback: (answer: string) => void): void;
}
