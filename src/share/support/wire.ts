import type { NoArgs } from '#net/Requests';

/** The message channel that holds the conversation with customer service. */
export const SERVICE_CHANNEL = 'customer_service';

export interface Question {
  title: string;
  question: string;
  /** Empty until customer service has answered. */
  answer: string;
  /** When it was asked, in seconds. */
  timestamp: number;
  /** Not 0 if the player hasn't seen the answer. */
  new: number;
}

export interface Ask {
  title: string;
  ask: string;
}

declare module '#net/Requests' {
  interface Requests {
    'customer_service/get_questions': { args: NoArgs; reply: { questions_list: Question[] } };
    'customer_service/ask_question': { args: Ask; reply: Ask & { timestamp: number } };
    'customer_service/get_red_point': { args: NoArgs; reply: { show: boolean } };
  }
}
