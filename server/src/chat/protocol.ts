import { type Body, numberIn, textIn } from '../http/body';
import { escapeHtml } from '../http/page';
import { type Hub } from './hub';
import { type Room, type Side, type StoredMessage } from './rooms';

/** Users see the whole support team as one person, with the same id in every room. */
const SUPPORT = { id: 1_000_000_000, key: 'support', name: 'Kelvo' };
const PAGE = 10;
export const LONGEST_TEXT = 4096;
const LONGEST_NAME = 100;
const MOST_ATTRIBUTES = 20;

/** A user's id is the id of their room. */
const personOf = ({ id, name }: Room, side: Side) => (side === 'support' ? SUPPORT : { id, key: `user-${id}`, name });

export function messageFor(room: Room, { id, from, text, at }: StoredMessage) {
  const html = escapeHtml(text);
  const fixed = { room_id: room.id, type: 'text', upload: null, inserted_at: at, updated_at: at };
  return { id, ...fixed, text: html, html: `<p>${html.replaceAll('\n', '<br>')}</p>`, user: personOf(room, from) };
}

export const markerFor = (room: Room, side: Side) => ({
  message_id: room.seen[side],
  user_id: personOf(room, side).id,
  updated_at: new Date().toISOString(),
});

export function inboxItemFor(room: Room) {
  const last = room.messages.at(-1);
  return {
    room: { id: room.id, hub: { id: 1, name: SUPPORT.name, slug: SUPPORT.key } },
    message: last ? messageFor(room, last) : null,
    marked_by: !last || room.seen.user >= last.id ? [room.id] : [],
  };
}

/** The attributes by which the support team can filter: flags and short texts. `undefined` when they are too long or too many. */
function attributesIn({ attributes }: Body): Record<string, unknown> | undefined {
  const entries = Object.entries(Object(attributes) as object);
  const areFine = entries.every(([name, value]) => name.length <= 100 && (typeof value === 'boolean' || String(value).length <= 100));
  return areFine && entries.length <= MOST_ATTRIBUTES ? Object.fromEntries(entries) : undefined;
}

/** The response to a request by the room's user; `undefined` when it is refused. */
export function answer(hub: Hub, room: Room, request: string, body: Body): object | undefined {
  const all = (messages: StoredMessage[]) => messages.map((message) => messageFor(room, message));
  const self = () => ({ ...personOf(room, 'user'), hub_id: null, inserted_at: null, updated_at: null });
  const base = () => ({ id: room.id, attributes: room.attributes, user: personOf(room, 'user') });
  const after = numberIn(body, 'after');

  switch (request) {
    case 'private phx_join':
      return { user: self(), room_ids: [room.id] };
    case 'private update_user':
      room.name = textIn(body, 'name').slice(0, LONGEST_NAME).toWellFormed() || room.name;
      return self();
    case 'user_inbox phx_join':
      return {};
    case 'user_inbox list_rooms':
      return { items: numberIn(body, 'offset') > 0 ? [] : [inboxItemFor(room)] };
    case 'notifier phx_join': // all unseen messages; after a lost connection, those missed since `after`
      return { messages: all(room.messages.filter(({ id, from }) => from === 'support' && id > (after || room.seen.user))) };
    case 'room phx_join': {
      const messages = after ? room.messages.filter(({ id }) => id > after) : room.messages.slice(-PAGE);
      return { ...base(), messages: all(messages), markers: [markerFor(room, 'user'), markerFor(room, 'support')] };
    }
    case 'room list_messages':
      return { messages: all(room.messages.filter(({ id }) => id < numberIn(body, 'before')).slice(-PAGE)) };
    case 'room post_message': {
      const text = textIn(body, 'text').toWellFormed();
      return text && text.length <= LONGEST_TEXT ? messageFor(room, hub.post(room, 'user', text)) : undefined;
    }
    case 'room move_marker':
      hub.see(room, 'user', numberIn(body, 'message'));
      return markerFor(room, 'user');
    case 'room set_attributes':
      room.attributes = attributesIn(body) ?? room.attributes;
      return base();
    default:
      return undefined;
  }
}
