import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { notifications as phone } from '@kelvo/platform/notifications';

import { waitFor } from '@testing-library/react';
import { merge, Subject } from 'rxjs';

import { type Client } from '../../Api';
import { setStreakLengthActionCreator } from '../../Dashboard';
import { type AppAction } from '../../Effects';
import { localNotificationsEpics } from '../localNotificationsEpics';
import { scheduleReminders } from '../reminders/scheduleReminders';
import { Reminder } from '../reminders/Reminder';
import { NotificationSystem } from './NotificationSystem';
import { parseScheduleAt } from './scheduleTime';

const NOON = new Date('2026-06-01T12:00:00').getTime();
const item = (id: string, fields: object = {}) => ({ id, schedule_at: '2026-06-02T09:00:00', title: 'Kelvo', body: id, ...fields });

/** A fake server that knows two notification types and stores the choices it receives. */
function createServer() {
  const server = {
    isDown: false,
    notifications: [
      item('week', { type: 'new_content' }),
      item('streak', { metadata: { type: 'streak_reminder' } }),
      item('other'),
    ] as unknown,
    choices: {} as Record<string, boolean>,
  };
  const answer = (data: unknown) => (server.isDown ? Promise.reject(new Error('Network Error')) : Promise.resolve({ data }));
  const types = ['new_content', 'streak_reminder'].map((type) => ({
    type,
    name: type,
    description: '',
    default_enabled: true,
    category: 'content',
  }));
  const client = {
    get: (path: string) =>
      answer(path.includes('plan') ? { notifications: server.notifications } : { types, user_preferences: server.choices }),
    post: async (_path: string, { preferences }: { preferences: Record<string, boolean> }) => {
      await answer({});
      server.choices = preferences;
    },
  };
  return { server, client: client as unknown as Client };
}

const pending = async () => (await phone.getTriggerNotifications()).map(({ notification }) => notification.body).toSorted();

beforeEach(async () => {
  setClock(() => NOON);
  jest.spyOn(phone, 'checkPermission').mockResolvedValue('granted');
  await openLocalDatabase();
  localDatabase.write(() => {
    localDatabase.deleteAll();
    localDatabase.create(
      'Reminder',
      Object.assign(new Reminder(), { hour: 14, minute: 0, isActive: true, activeOnWeekdays: 1, reminderName: 'Tee' }),
    );
  });
  await phone.forgetAllNotifications();
  await scheduleReminders();
});
afterEach(() => {
  jest.restoreAllMocks();
  setClock(null);
});

test('replaces the previous plan, but keeps it when the server is down or the new plan is invalid', async () => {
  const { server, client } = createServer();
  const system = new NotificationSystem(client);
  const tea = ['Tee', 'Tee', 'Tee']; // three Mondays
  server.isDown = true;
  await system.initialize({ debugMode: false });
  expect(await pending()).toEqual(tea);
  server.isDown = false;
  await system.syncNotifications();
  expect(await pending()).toEqual([...tea, 'other', 'streak', 'week']);

  server.notifications = [item('next'), item('')];
  expect(await system.syncNotifications(true)).toMatchObject({
    success: false,
    errors: [expect.stringContaining('Invalid notification at index 1: missing or invalid id'), expect.anything()],
  });
  server.notifications = [];
  server.isDown = true;
  await system.syncNotifications(true);
  expect(await pending()).toHaveLength(6);
  server.isDown = false;
  await system.syncNotifications(); // skipped, because the last sync was less than 15 minutes ago
  expect(await pending()).toHaveLength(6);
  await system.syncNotifications(true);
  expect(await pending()).toEqual(tea);
  system.cleanup();
});

test('removes notifications that the user switches off, and never overwrites choices that could not be loaded', async () => {
  const { server, client } = createServer();
  const system = new NotificationSystem(client);
  await system.initialize({ debugMode: false });
  server.choices = { new_content: false }; // changed by the settings page or by another phone
  await system.syncNotifications(true);
  expect(await pending()).toEqual(['Tee', 'Tee', 'Tee', 'other', 'streak']);

  const { preferencesManager } = new NotificationSystem(client).components;
  server.isDown = true;
  await preferencesManager.initialize();
  expect(preferencesManager.getNotificationTypes()).toHaveLength(4);
  await expect(preferencesManager.updatePreference('streak_reminder', false)).rejects.toThrow('Network Error');
  expect(preferencesManager.isTypeEnabled('streak_reminder')).toBe(true);
  server.isDown = false;
  await preferencesManager.updatePreference('streak_reminder', false);
  expect(server.choices).toEqual({ new_content: false, streak_reminder: false });
  expect(await pending()).toEqual(['Tee', 'Tee', 'Tee', 'other']);

  server.choices = { new_content: true, streak_reminder: false }; // changed by another phone while the settings page is open on this one
  await preferencesManager.updatePreference('streak_reminder', true);
  expect(server.choices).toEqual({ new_content: true, streak_reminder: true });
  system.cleanup();
});

test.each([
  ['initialize', (system: NotificationSystem) => system.initialize({ debugMode: false })],
  ['syncNotifications', (system: NotificationSystem) => system.syncNotifications(true)],
])('plans notifications that the user switches on while another sync is already applying the old choices (%s)', async (_, sync) => {
  const { server, client } = createServer();
  const system = new NotificationSystem(client);
  server.choices = { new_content: false };
  const { undisturbed } = phone;
  jest.spyOn(phone, 'undisturbed').mockImplementationOnce((apply) => {
    server.choices = { new_content: true };
    void sync(system);
    return undisturbed(apply);
  });
  await system.initialize({ debugMode: false });
  expect(await pending()).toEqual(['Tee', 'Tee', 'Tee', 'other', 'streak', 'week']);
  system.cleanup();
});

test.each([
  ['2025-06-01T09:00:00', '2025-06-01T07:00:00.000Z'],
  ['2025-12-01T09:00:00', '2025-12-01T08:00:00.000Z'],
  ['2025-06-01T09:00:00+05:00', '2025-06-01T04:00:00.000Z'],
  ['2025-06-01T04:00:00Z', '2025-06-01T04:00:00.000Z'],
])('parses %s, with Berlin as the default time zone', (text, moment) => {
  expect(parseScheduleAt(text, 'Europe/Berlin').toISOString()).toBe(moment);
});

test('cancels today’s streak reminder once today counts for the streak, and keeps tomorrow’s', async () => {
  const { server, client } = createServer();
  server.notifications = ['2026-06-01T19:30:00', '2026-06-02T19:30:00'].map((schedule_at) =>
    item(schedule_at, { schedule_at, type: 'streak_reminder' }),
  );
  await new NotificationSystem(client).initialize({ debugMode: false });
  const actions = new Subject<AppAction>();
  merge(...localNotificationsEpics.map((epic) => epic(actions as never, undefined as never, undefined as never))).subscribe();
  const streaks = async () => (await pending()).filter((body) => body !== 'Tee');

  actions.next(Object.assign(setStreakLengthActionCreator(), { payload: { streak: 3, today: false } }));
  expect(await streaks()).toHaveLength(2);
  actions.next(Object.assign(setStreakLengthActionCreator(), { payload: { streak: 3, today: true } }));
  await waitFor(async () => expect(await streaks()).toEqual(['2026-06-02T19:30:00']));
});
