// The package has no types of its own. Only what we use stands here.
declare module 'kabelwerk' {
  export interface Message {
    id: number;
    roomId: number;
    type: string;
    /** HTML-escaped */
    text: string;
    insertedAt: Date;
    /**
     * May be null: `read` then gives an empty author, and `isOwn` is false, because `undefined`
     * never equals the user's id.
     */
    user: { id: number; name: string } | null;
  }
  interface Events<E> {
    on<K extends keyof E>(event: K, listener: (value: E[K]) => void): string;
    connect(): void;
    /** Removes all listeners, too. */
    disconnect(): void;
  }
  export interface InboxItem {
    room: { id: number };
    message: Message | null;
    isNew: boolean;
  }
  // Both events carry the same shape, so `watchInbox` can handle them with a single listener.
  type Inbox = Events<{ ready: { items: InboxItem[] }; updated: { items: InboxItem[] } }>;
  type Notifier = Events<{ ready: { messages: Message[] }; updated: { message: Message } }>;
  export interface Room extends Events<{ ready: { messages: Message[] }; message_posted: Message }> {
    postMessage(content: { text: string }): Promise<Message>;
    /**
     * An empty list makes the wrapper's `loadEarlier` resolve with false, which ends the paging.
     */
    loadEarlier(): Promise<{ messages: Message[] }>;
    moveMarker(): Promise<unknown>;
    updateAttributes(attributes: Record<string, unknown>): Promise<unknown>;
  }
  interface Kabelwerk extends Events<{ ready: unknown; connected: unknown; disconnected: unknown; error: Error }> {
    config(settings: { url: string; token: string; refreshToken: () => Promise<string>; ensureRooms: string[] | string }): void;
    /**
     * `connectChat` hands this number to `onState` unchanged, so its values must keep the meaning
     * that `ChatState` gives them.
     */
    getState(): 0 | 1 | 2;
    getUser(): { id: number; name: string };
    updateUser(user: { name: string }): Promise<unknown>;
    openInbox(): Inbox;
    openNotifier(): Notifier;
    /** The user's first room. */
    openRoom(): Room;
  }
  const kabelwerk: Kabelwerk;
  export default kabelwerk;
}

declare module 'phoenix' {
  // Empty is enough: `connectChat` only defines a property on the prototype, and
  // `Object.defineProperty` accepts names that aren't declared.
  export class Socket {}
}
