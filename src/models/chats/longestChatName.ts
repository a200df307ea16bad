/** In characters. The notice of a longer one would fill the chat. */
export const longestChatName = 250
