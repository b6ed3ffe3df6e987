import { type IncomingMessage } from 'node:http';
import { type Duplex } from 'node:stream';

import { type WebSocket, WebSocketServer } from 'ws';

import { storableJson } from '../http/body';
import { type Store } from '../state/store';
import { type Hub } from './hub';
import { answer, inboxItemFor, markerFor, messageFor } from './protocol';
import { type Room } from './rooms';

/** The format of requests and replies: Phoenix channels, serializer 2.0.0. */
type Frame = [join: string | null, ref: string | null, topic: string, event: string, body: Record<string, unknown>];

function frameIn(data: unknown): Frame | undefined {
  try {
    const frame = storableJson(String(data));
    const [, , topic, event, body] = Array.isArray(frame) ? (frame as unknown[]) : [];
    const isFrame = typeof topic === 'string' && typeof event === 'string' && typeof body === 'object' && body !== null;
    return isFrame ? (frame as Frame) : undefined;
  } catch {
    return undefined;
  }
}

export interface ChatSockets {
  /** For the "upgrade" event of a server. */
  upgrade: (request: IncomingMessage, stream: Duplex, head: Buffer) => void;
  /** Ends all connections without a closing handshake, as a lost network does. */
  cut: () => void;
}

/** Returns the room of the connected user; `undefined` once their session has ended. */
type Visit = () => Room | undefined;

interface Listener {
  socket: WebSocket;
  visit: Visit;
}

const SESSION_OVER = 1008;
const MINUTE_MS = 60_000;
/** The limit for replies that are queued because the client doesn't read them. */
const MOST_WAITING_BYTES = 4 * 1024 * 1024;

/** Sends the text. Disconnects a client that keeps sending requests without reading the replies: they would fill the server's memory. */
function say(socket: WebSocket, text: string): void {
  if (socket.bufferedAmount > MOST_WAITING_BYTES) {
    socket.terminate();
  } else {
    socket.send(text);
  }
}

/** The users' side of the chat service. `enter` returns `undefined` when the token is invalid. */
export function openSockets(hub: Hub, { unit, afterwards }: Store, enter: (token: string) => Visit | undefined): ChatSockets {
  const listeners = new Map<string, Set<Listener>>();
  const tell = (topic: string, event: string, body: object) => {
    const text = JSON.stringify([null, null, topic, event, body]);
    const present = [...(listeners.get(topic) ?? [])]; // clients that join later get it with the content of the room
    afterwards(() => present.forEach(({ socket, visit }) => (visit() ? say(socket, text) : socket.close(SESSION_OVER))));
  };

  hub.on('posted', (room, message) => {
    const sent = messageFor(room, message);
    tell(`room:${room.id}`, 'message_posted', sent);
    tell(`user_inbox:${room.id}`, 'inbox_updated', inboxItemFor(room));
    if (message.from === 'support') {
      tell(`notifier:${room.id}`, 'message_posted', { message: sent });
    }
  });
  hub.on('seen', (room, side) => {
    tell(`room:${room.id}`, 'marker_moved', markerFor(room, side));
    tell(`user_inbox:${room.id}`, 'inbox_updated', inboxItemFor(room));
  });

  /** Refuses a request that throws, for example because nothing can be stored: the app keeps the message, and the server goes on. */
  function answerTo(room: Room, request: string, body: Frame[4]): object | undefined {
    try {
      return answer(hub, room, request, body);
    } catch (error) {
      console.error(`Chat: ${request}`, error);
      return undefined;
    }
  }

  function serve(socket: WebSocket, visit: Visit) {
    const listener = { socket, visit };
    const take = ([, , topic, event, body]: Frame): object | undefined => {
      const room = visit();
      if (!room) {
        socket.close(SESSION_OVER);
        return undefined;
      }
      const [kind = ''] = topic.split(':');
      if (kind === 'phoenix') {
        return {}; // the heartbeat: without a reply, the client disconnects
      }
      if (event === 'phx_leave') {
        listeners.get(topic)?.delete(listener);
        return {};
      }
      // All topics but "private" end with the id of a room, which must be the user's own.
      const isOwn = topic === 'private' || topic === `${kind}:${room.id}`;
      const response = isOwn ? answerTo(room, `${kind} ${event}`, body) : undefined;
      if (response && event === 'phx_join') {
        listeners.set(topic, (listeners.get(topic) ?? new Set()).add(listener));
      }
      return response;
    };

    socket.on('error', () => socket.terminate()); // for example, because a frame is too big
    socket.on('close', () => listeners.forEach((all) => all.delete(listener)));
    socket.on('message', (data) => {
      const frame = frameIn(data);
      if (!frame) {
        return socket.close(1007);
      }
      const [join, ref, topic] = frame;
      const reply = (response: object | undefined) => {
        const result = response ? { status: 'ok', response } : { status: 'error', response: { reason: 'refused' } };
        say(socket, JSON.stringify([join, ref, topic, 'phx_reply', result]));
      };
      return void unit(() => take(frame)).then(reply, (error: unknown) => {
        console.error('Chat', error);
        reply(undefined);
      });
    });
  }

  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  return {
    upgrade(request, stream, head) {
      // The HTTP server no longer handles this connection: without a listener, an error such as a reset would end the process.
      stream.on('error', () => stream.destroy());
      // A phone that loses its network doesn't close the connection. With keep-alive, the operating system detects this and closes it.
      request.socket.setKeepAlive(true, MINUTE_MS);
      const [path, query] = (request.url ?? '').split('?');
      const visit = path === '/socket/user/websocket' && enter(new URLSearchParams(query).get('token') ?? '');
      if (visit) {
        sockets.handleUpgrade(request, stream, head, (socket) => serve(socket, visit));
      } else {
        // The client can't be relied on to close the connection: without its network it never does, and the server could not be stopped.
        stream.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\nContent-Length: 0\r\n\r\n', () => stream.destroy());
      }
    },
    cut: () => sockets.clients.forEach((socket) => socket.terminate()),
  };
}
