import { appState } from '../appState';
import { nowMs } from '../clock';
import { olderEncryptedStore } from '../keyValueStore';
import { show, takeAway } from './screen';
import { type LocalNotification, type PlannedNotification } from './types';

const KEY = 'localNotifications';
const HOUR = 3_600_000;
/** Who opens the app after that has no use for it any more. */
const MISSED_FOR_MS = 24 * HOUR;
/** So long a notification may stand on the screen before its tap leads nowhere. */
const REMEMBERED_FOR_MS = 7 * 24 * HOUR;
/** Timers stand still while a computer sleeps, so the clock is looked at in between. */
const LONGEST_WAIT_MS = 30_000;

interface Stored {
  planned: PlannedNotification[];
  /** Shown, and not tapped yet. */
  shown: { notification: LocalNotification; shownAt: number }[];
}

const planned = new Map<string, PlannedNotification>();
const shown = new Map<string, Stored['shown'][number]>();
let timer: ReturnType<typeof setTimeout> | undefined;
let loading: Promise<void> | undefined;
let saving: Promise<void> | undefined;
/** While several changes are made in one step, nothing of them is written. */
let step: { isChanged: boolean } | undefined;

/** Changes of one moment are written together. The names of reminders can tell of an illness: the store is encrypted. */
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

/** Whoever closes the app in between keeps what was planned before, not half of what was to come. */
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
  const text = await olderEncryptedStore.get(KEY).catch(() => null); // damaged: whoever plans will do so anew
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

/** Each is off the schedule, and that on the disk, before it shows: a reload in between must not show it twice. */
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
    const saved = save().catch(() => undefined); // better twice than never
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
   * What is due is shown first: a browser may be late with it. And what has just come stays on the screen, also when the app
   * starts anew meanwhile: the user has not had the time to read it.
   */
  async clear(): Promise<void> {
    await ready();
    await showDue();
    planned.clear();
    wait();
    takeAway(({ shownAt }) => shownAt < nowMs() - HOUR);
    await save();
  },

  /** For somebody else, or for nobody: nothing of it may be seen any more. */
  async forget(): Promise<void> {
    await ready();
    planned.clear();
    shown.clear();
    wait();
    takeAway(() => true);
    await save();
  },

  /** The one that was tapped, once. */
  async take(id: string): Promise<LocalNotification> {
    await ready();
    const notification = shown.get(id)?.notification;
    shown.delete(id);
    await save().catch(() => undefined);
    return notification ?? { id, title: '', body: '' };
  },
};
