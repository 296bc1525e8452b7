// Importing this file registers the ticker; `#social/kit` has its layout.
export { WorldChatScrollBox } from './ticker/WorldChatScrollBox';
