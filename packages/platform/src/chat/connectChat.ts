import { type Message } from 'kabelwerk';

import { openRoom } from './room';
import { type ChatMessage, type ChatSettings, type SupportChat } from './types';

const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" };
/** Replaces all entities in a single pass. With several passes, a typed "&lt;", which arrives as "&amp;lt;", would become "<". */
const unescapeHtml = (html: string) => html.replaceAll(/&(amp|lt|gt|quot|#39);/g, (_, name: string) => characters[name] ?? '');

/** Resolves once the chat service has accepted the user. While the service can't be reached, the client keeps retrying. */
export async function connectChat({ url, getToken, userName, onNotice, onState, signal }: ChatSettings): Promise<SupportChat> {
  const [{ default: kabelwerk }, { Socket }] = await Promise.all([import('kabelwerk'), import('phoenix')]);
  // Otherwise a background tab that has lost its connection would reconnect only when the user returns to it.
  Object.defineProperty(Socket.prototype, 'pageHidden', { value: false, configurable: true });
  signal.throwIfAborted();
  // There is one client for the whole page. It must be disconnected before it connects again.
  kabelwerk.disconnect();
  signal.addEventListener('abort', () => {
    kabelwerk.disconnect();
    onState(0);
  });
  /** The client may still call this after the chat was ended, if the connection broke at the same moment. */
  const refreshToken = async () => {
    signal.throwIfAborted();
    return getToken();
  };
  onState(1);
  const token = await refreshToken().catch((error: unknown) => {
    if (!signal.aborted) {
      onState(0);
    }
    throw error;
  });
  signal.throwIfAborted();

  // A page that was loaded over http comes from a local server without TLS, where wss doesn't work.
  const address = globalThis.location?.protocol === 'http:' ? url.replace(/^wss:/, 'ws:') : url;
  kabelwerk.config({ url: address, token, refreshToken, ensureRooms: 'all' });
  // Late events of a former connection may still arrive, so the state is read from the client itself.
  const tellState = () => {
    if (!signal.aborted) {
      onState(kabelwerk.getState());
    }
  };
  kabelwerk.on('connected', tellState);
  kabelwerk.on('disconnected', tellState);
  kabelwerk.on('error', () => queueMicrotask(tellState)); // after some errors the client gives up, but only once this listener has run
  await new Promise<unknown>((resolve, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason as Error));
    kabelwerk.on('ready', resolve);
    kabelwerk.connect();
    tellState();
  });

  const me = kabelwerk.getUser();
  const read = ({ id, roomId, type, text, user, insertedAt }: Message): ChatMessage => ({
    id,
    roomId,
    type,
    text: unescapeHtml(text),
    author: user?.name ?? '',
    isOwn: user?.id === me.id,
    sentAt: insertedAt,
  });
  if (userName && userName !== me.name) {
    await kabelwerk.updateUser({ name: userName }).catch(() => undefined); // the next start tries again
    signal.throwIfAborted();
  }
  const notifier = kabelwerk.openNotifier();
  notifier.on('ready', ({ messages }) => messages.forEach((message) => onNotice(read(message))));
  notifier.on('updated', ({ message }) => onNotice(read(message)));
  notifier.connect();

  return {
    watchInbox(onChange) {
      const inbox = kabelwerk.openInbox();
      const tell = ({ items }: Parameters<Parameters<typeof inbox.on<'updated'>>[1]>[0]) =>
        onChange(items.map(({ room, message, isNew }) => ({ roomId: room.id, last: message && read(message), isNew })));
      inbox.on('ready', tell);
      inbox.on('updated', tell);
      inbox.connect();
      return () => inbox.disconnect();
    },
    openRoom: (events) => openRoom(kabelwerk.openRoom(), read, events),
  };
}
