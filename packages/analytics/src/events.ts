import { getConfig } from '@kelvo/app-config';
import { now } from '@kelvo/platform/clock';
import { uniqueId } from '@kelvo/platform/device';
import { network } from '@kelvo/platform/network';

type Params = Record<string, unknown>;

interface EventRecord {
  name: string;
  timestamp: string;
  user?: string;
  device: string;
  params: Params;
  version: string;
}

const BATCH_SIZE = 10;
const LOG_SIZE = 100;
const TIMEOUT_MS = 5000;

/** Only kept in memory: events that are not sent before the app ends are not worth storage space on the phone. */
let queue: EventRecord[] = [];
let log: EventRecord[] = [];
const firedNames = new Set<string>();
let isTrackingEnabled = false;
let context: { user?: string } & Params = {};
const client = { baseURL: '', headers: { 'Content-Type': 'application/json' } as Record<string, string> };

export function initAnalytics({ headers, baseURL }: { headers: Record<string, string>; baseURL: string }): void {
  Object.assign(client.headers, headers);
  client.baseURL = baseURL;
}

/** Events are always sent. They contain the username only after this was called with `true`, and "anonymous" otherwise. */
export function setTrackingEnabled(isEnabled: boolean): void {
  isTrackingEnabled = isEnabled;
}

export function updateAnalyticsContext(next: { user?: string } & Params): void {
  context = next;
}

export const getAnalyticsLogs = (): string => JSON.stringify(log, null, 2);

async function send(list: EventRecord[]) {
  const answer = await fetch(`${client.baseURL}/events`, {
    method: 'POST',
    headers: client.headers,
    body: JSON.stringify({ list }),
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  if (!answer.ok) {
    throw new Error(`The analytics service answered ${answer.status}`);
  }
}

export async function flushEvents(): Promise<void> {
  const batch = queue.splice(0, BATCH_SIZE);
  if (batch.length === 0) {
    return;
  }
  try {
    await send(batch);
  } catch {
    queue.push(...batch); // sent again with the next flush
    return;
  }
  void flushEvents();
}

export async function fireEvent({ name, params, once }: { name: string; params?: Params; once?: boolean }): Promise<void> {
  const device = await uniqueId();
  if (once && firedNames.has(name)) {
    return;
  }
  firedNames.add(name);
  const { user, ...shared } = context;
  const event: EventRecord = {
    name,
    timestamp: now().toISOString(),
    user: isTrackingEnabled ? user : 'anonymous',
    device,
    params: { ...params, ...shared },
    version: getConfig('version', '0.0.0'),
  };
  queue.push(event);
  log = [...log, event].slice(-LOG_SIZE);
  // Offline, events stay in the queue. The last known state is enough: checking the network would cost as much as sending the event.
  if (network.lastKnown()?.isConnected !== false) {
    void flushEvents();
  }
}
