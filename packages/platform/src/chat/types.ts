export interface ChatMessage {
  id: number;
  roomId: number;
  /** "text", or what else was sent. */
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
  /** False once there is nothing older. */
  loadEarlier: () => Promise<boolean>;
  markRead: () => Promise<void>;
  setAttributes: (attributes: Record<string, boolean>) => Promise<void>;
  close: () => void;
}

export interface RoomEvents {
  /** The room can be used now. */
  onReady: () => void;
  /** All messages known so far, oldest first, each once. */
  onMessages: (messages: ChatMessage[]) => void;
}

/** All that the app knows of the chat service. Another client could stand behind it. */
export interface SupportChat {
  /** Tells the last message of each room, now and whenever one changes. Returns what ends it. */
  watchInbox: (onChange: (items: InboxItem[]) => void) => () => void;
  /** The user's first room; there is only one. */
  openRoom: (events: RoomEvents) => ChatRoom;
}

/** 0 inactive, 1 connecting, 2 online. */
export type ChatState = 0 | 1 | 2;

export interface ChatSettings {
  url: string;
  /** Also asked after each broken connection: the old token may have run out. */
  getToken: () => Promise<string>;
  userName?: string;
  /** Messages of others: the unread ones at the start, then each new one, wherever in the app the user is. */
  onNotice: (message: ChatMessage) => void;
  onState: (state: ChatState) => void;
  /** Ends the connection, also one that never came about: abort it when the user leaves. */
  signal: AbortSignal;
}
