export interface ChatMessage {
  id: number;
  roomId: number;
  /** "text", or another value when it isn't a text message. */
  type: string;
  /** Plain text: show it as text, never as HTML. */
  text: string;
  author: string;
  isOwn: boolean;
  sentAt: Date;
}

export interface InboxItem {
  roomId: number;
  last: ChatMessage | null;
  /** The user has not seen the last message yet. */
  isNew: boolean;
}

export interface ChatRoom {
  /** Rejects when the message did not get through within ten seconds: keep the text in the field then. */
  send: (text: string) => Promise<void>;
  /** Resolves with false once there are no older messages. */
  loadEarlier: () => Promise<boolean>;
  markRead: () => Promise<void>;
  setAttributes: (attributes: Record<string, boolean>) => Promise<void>;
  close: () => void;
}

export interface RoomEvents {
  /** Called once the room can be used. */
  onReady: () => void;
  /** Called with all messages known so far, oldest first, each once. */
  onMessages: (messages: ChatMessage[]) => void;
}

/** The app's only access to the chat service, so that the client library can be replaced. */
export interface SupportChat {
  /** Calls `onChange` with the last message of each room, now and after every change. Returns a function that stops this. */
  watchInbox: (onChange: (items: InboxItem[]) => void) => () => void;
  /** The user's first room; there is only one. */
  openRoom: (events: RoomEvents) => ChatRoom;
}

/** 0 inactive, 1 connecting, 2 online. */
export type ChatState = 0 | 1 | 2;

export interface ChatSettings {
  url: string;
  /** Called again after each broken connection, because the old token may have expired. */
  getToken: () => Promise<string>;
  userName?: string;
  /** Called for each message from others: first for the unread ones, then for each new one, on whatever screen the user is. */
  onNotice: (message: ChatMessage) => void;
  onState: (state: ChatState) => void;
  /** Abort it to end the connection, even while it is still being established. */
  signal: AbortSignal;
}
