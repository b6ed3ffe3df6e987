import { useEffect, useRef } from 'react';

import { type Listeners, listenerList } from '../listeners';

/** Listeners for named events. */
export function channel() {
  const named = new Map<string, Listeners<[unknown]>>();
  return {
    on(name: string, listener: (payload: unknown) => void): () => void {
      const listeners = named.get(name) ?? listenerList<[unknown]>();
      named.set(name, listeners);
      return listeners.add(listener);
    },
    emit(name: string, payload?: unknown): void {
      named.get(name)?.tell(payload);
    },
    removeAll(): void {
      named.clear();
    },
  };
}

/** Events that come from the device, such as a pressed shortcut. */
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
