import { appState } from '../appState';
import { nowMs } from '../clock';
import { olderEncryptedStore } from '../keyValueStore';
import { show, takeAway } from './screen';
import { type LocalNotification, type PlannedNotification } from './types';

const KEY = 'localNotifications';
const HOUR = 3_600_000;
/** A notification that is overdue by more than this isn't shown any more, because it is of no use to the user. */
const MISSED_FOR_MS = 24 * HOUR;
/** How long a shown notification is remembered. A later tap on it can't lead to its screen any more. */
const REMEMBERED_FOR_MS = 7 * 24 * HOUR;
/** Timers stop while a computer sleeps, so the clock is checked at least this often. */
const LONGEST_WAIT_MS = 30_000;

interface Stored {
  planned: PlannedNotification[];
  /** Notifications that were shown but not tapped yet. */
  shown: { notification: LocalNotification; shownAt: number }[];
}

const planned = new Map<string, PlannedNotification>();
const shown = new Map<string, Stored['shown'][number]>();
let timer: ReturnType<typeof setTimeout> | undefined;
let loading: Promise<void> | undefined;
let saving: Promise<void> | undefined;
/** Set while `inOneStep` runs. Changes are then written only at its end. */
let step: { isChanged: boolean } | undefined;

/** Writes simultaneous changes together. The store is encrypted, because the names of reminders can reveal an illness. */
function save(): Promise<void> {
  if (step) {
    step.isChanged = true;
    return Promise.resolve();
  }
  saving ??= Promise.resolve().then(() => {
    saving = undefined;
    return olderEncryptedStore.set(KEY, JSON.stringify({ planned: [...planned.values()], shown: [...shown.values()] } satisfies Stored));
  });
  return saving;
}

/** Writes all changes of `work` together at its end. If the app is closed before that, the old schedule stays complete. */
export async function inOneStep<Result>(work: () => Promise<Result>): Promise<Result> {
  const present = { isChanged: false };
  step = present;
  try {
    return await work();
  } finally {
    step = undefined;
    if (present.isChanged) {
      await save();
    }
  }
}

async function load(): Promise<void> {
  const text = await olderEncryptedStore.get(KEY).catch(() => null); // damaged: the callers plan their notifications again
  const stored = text ? (JSON.parse(text) as Stored) : { planned: [], shown: [] };
  stored.planned.forEach((entry) => planned.set(entry.notification.id, entry));
  stored.shown.filter(({ shownAt }) => shownAt > nowMs() - REMEMBERED_FOR_MS).forEach((entry) => shown.set(entry.notification.id, entry));
  appState.onChange((state) => {
    if (state === 'active') {
      void showDue();
    }
  });
  await showDue();
}

function ready(): Promise<void> {
  loading ??= load().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

function wait(): void {
  clearTimeout(timer);
  const next = Math.min(...[...planned.values()].map(({ trigger }) => trigger.timestamp));
  if (next < Infinity) {
    timer = setTimeout(() => void showDue(), Math.max(0, Math.min(next - nowMs(), LONGEST_WAIT_MS)));
  }
}

/**
 * Shows all notifications that are due. Each one is first removed from the schedule on disk, so that a reload in between doesn't show it
 * twice. Only inside `inOneStep` is the schedule written later.
 */
async function showDue(): Promise<void> {
  const now = nowMs();
  const due = [...planned.values()].filter(({ trigger }) => trigger.timestamp <= now);
  for (const { notification } of due) {
    planned.delete(notification.id);
  }
  const present = due.filter(({ trigger }) => trigger.timestamp > now - MISSED_FOR_MS);
  for (const { notification } of present) {
    shown.set(notification.id, { notification, shownAt: now });
  }
  wait();
  if (due.length > 0) {
    const saved = save().catch(() => undefined); // if saving fails, a notification may be shown twice, which is better than never
    present.forEach(({ notification }) => show(notification, saved));
    await saved;
  }
}

export const schedule = {
  async add(entry: PlannedNotification): Promise<void> {
    await ready();
    planned.set(entry.notification.id, entry);
    if (entry.trigger.timestamp <= nowMs()) {
      await showDue();
    } else {
      wait();
      await save();
    }
  },

  async list(): Promise<PlannedNotification[]> {
    await ready();
    return [...planned.values()];
  },

  async remove(ids: readonly string[]): Promise<void> {
    await ready();
    for (const id of ids) {
      planned.delete(id);
      shown.delete(id);
    }
    wait();
    takeAway(({ id }) => ids.includes(id));
    await save();
  },

  /**
   * Cancels all planned notifications. Those that are due are shown first, because a browser may be late with them. Notifications of the
   * last hour stay on the screen, even if the app restarts in the meantime: the user may not have read them yet.
   */
  async clear(): Promise<void> {
    await ready();
    await showDue();
    planned.clear();
    wait();
    takeAway(({ shownAt }) => shownAt < nowMs() - HOUR);
    await save();
  },

  /** Removes all notifications, even recent ones, so that the next user of the device sees none of them. */
  async forget(): Promise<void> {
    await ready();
    planned.clear();
    shown.clear();
    wait();
    takeAway(() => true);
    await save();
  },

  /** Returns the tapped notification and forgets it. If it is no longer known, the result has only its id. */
  async take(id: string): Promise<LocalNotification> {
    await ready();
    const notification = shown.get(id)?.notification;
    shown.delete(id);
    await save().catch(() => undefined);
    return notification ?? { id, title: '', body: '' };
  },
};
