// Importing this file registers the ticker; `#hud/kit` has its layout.
export { WorldChatScrollBox } from './ticker/WorldChatScrollBox';
