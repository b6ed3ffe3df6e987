import { openLocalDatabase } from '@kelvo/database';
import { notifications as phone } from '@kelvo/platform/notifications';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { api, setAccessToken, setRefreshToken } from '../../Api';
import { InGerman } from '../../UI/testing/InGerman';
import { NotificationPreferencesScreen } from './NotificationPreferencesScreen';

test('cancels planned notifications of a type that is switched off, and plans them again when it is switched on', async () => {
  const schedule_at = new Date(Date.now() + 3_600_000).toISOString();
  const notifications = [{ id: 'week', schedule_at, title: 'Kelvo', body: 'Woche 2 ist da.', type: 'new_content' }];
  const types = [{ type: 'new_content', name: 'Neue Inhalte', description: '', default_enabled: true, category: 'content' }];
  let saved = { preferences: {} };
  await openLocalDatabase();
  api.defaults.adapter = async (config) => {
    if (config.method === 'post') {
      saved = JSON.parse(String(config.data)) as typeof saved;
    }
    return { config, status: 200, statusText: '', headers: {}, data: { notifications, types, user_preferences: saved.preferences } };
  };
  jest.spyOn(phone, 'checkPermission').mockResolvedValue('granted');
  await Promise.all([setAccessToken('token'), setRefreshToken('token')]);
  render(<NotificationPreferencesScreen />, { wrapper: InGerman });
  const flip = async () => {
    const control = await screen.findByRole('switch', { name: 'Neue Inhalte' });
    await act(async () => fireEvent.click(control));
  };
  const pending = async () => (await phone.getTriggerNotifications()).map(({ notification }) => notification.id);

  await flip();
  await waitFor(() => expect(saved.preferences).toEqual({ new_content: false }));
  await flip();
  await waitFor(async () => expect(await pending()).toEqual(['week']));
  await flip();
  await waitFor(async () => expect(await pending()).toEqual([]));
});
