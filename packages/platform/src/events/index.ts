import { useEffect, useRef } from 'react';

type Listener = (payload: unknown) => void;

function channel() {
  const listeners = new Map<string, Set<Listener>>();
  return {
    on(name: string, listener: Listener): () => void {
      const own: Listener = (payload) => {
        listener(payload);
      };
      const named = listeners.get(name) ?? new Set();
      listeners.set(name, named.add(own));
      return () => {
        named.delete(own);
      };
    },
    emit(name: string, payload?: unknown): void {
      for (const listener of [...(listeners.get(name) ?? [])]) {
        listener(payload);
      }
    },
    removeAll(): void {
      listeners.clear();
    },
  };
}

/** What the device tells the app, such as a pressed shortcut. */
export const deviceEvents = channel();

const bus = channel();

/** An event between parts of the app that don't know each other. A listener lives as long as its component is mounted. */
export function createEvent<Payload = void>(
  name: string,
): [emit: (payload: Payload) => void, useListener: (listener: (payload: Payload) => void) => void] {
  const emit = (payload: Payload) => {
    bus.emit(name, payload);
  };
  const useListener = (listener: (payload: Payload) => void) => {
    const latest = useRef(listener);
    useEffect(() => {
      latest.current = listener;
    });
    useEffect(
      () =>
        bus.on(name, (payload) => {
          latest.current(payload as Payload);
        }),
      [],
    );
  };
  return [emit, useListener];
}
