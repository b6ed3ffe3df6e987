import { type IncomingMessage } from 'node:http';
import { type Duplex } from 'node:stream';

import { type WebSocket, WebSocketServer } from 'ws';

import { type Hub } from './hub';
import { answer, inboxItemFor, markerFor, messageFor } from './protocol';
import { type Room } from './rooms';

/** A request of the client, and the envelope in which its answer goes back: Phoenix channels, serializer 2.0.0. */
type Frame = [join: string | null, ref: string | null, topic: string, event: string, body: Record<string, unknown>];

function frameIn(data: unknown): Frame | undefined {
  try {
    const frame: unknown = JSON.parse(String(data));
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
  /** Ends all connections without a farewell, as a lost network does. */
  cut: () => void;
}

/** The users' side of the chat service. `roomFor` finds the room of the one who has this token. */
export function openSockets(hub: Hub, roomFor: (token: string) => Room | undefined): ChatSockets {
  const listeners = new Map<string, Set<WebSocket>>();
  const tell = (topic: string, event: string, body: object) =>
    listeners.get(topic)?.forEach((socket) => socket.send(JSON.stringify([null, null, topic, event, body])));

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

  /** What can't be stored is refused: the user keeps his message, and the server goes on. */
  function answerTo(room: Room, request: string, body: Frame[4]): object | undefined {
    try {
      return answer(hub, room, request, body);
    } catch (error) {
      console.error(`Chat: ${request}`, error);
      return undefined;
    }
  }

  function serve(socket: WebSocket, room: Room) {
    socket.on('error', () => socket.terminate()); // a frame that is too big, say
    socket.on('close', () => listeners.forEach((sockets) => sockets.delete(socket)));
    socket.on('message', (data) => {
      const frame = frameIn(data);
      if (!frame) {
        return socket.close(1007);
      }
      const [join, ref, topic, event, body] = frame;
      const [kind = '', id] = topic.split(':');
      const reply = (response: object | undefined) => {
        const result = response ? { status: 'ok', response } : { status: 'error', response: { reason: 'refused' } };
        socket.send(JSON.stringify([join, ref, topic, 'phx_reply', result]));
      };
      if (kind === 'phoenix') {
        return reply({}); // the heartbeat: unanswered, the client hangs up
      }
      if (event === 'phx_leave') {
        listeners.get(topic)?.delete(socket);
        return reply({});
      }
      // All topics but "private" end in the number of a room, which must be the user's own.
      const isOwn = topic === 'private' || id === String(room.id);
      const response = isOwn ? answerTo(room, `${kind} ${event}`, body) : undefined;
      if (response && event === 'phx_join') {
        listeners.set(topic, (listeners.get(topic) ?? new Set()).add(socket));
      }
      return reply(response);
    });
  }

  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  return {
    upgrade(request, stream, head) {
      const [path, query] = (request.url ?? '').split('?');
      const room = path === '/socket/user/websocket' && roomFor(new URLSearchParams(query).get('token') ?? '');
      if (room) {
        sockets.handleUpgrade(request, stream, head, (socket) => serve(socket, room));
      } else {
        stream.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\nContent-Length: 0\r\n\r\n');
      }
    },
    cut: () => sockets.clients.forEach((socket) => socket.terminate()),
  };
}
