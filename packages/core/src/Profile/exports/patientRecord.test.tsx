import { files, temporary } from '@kelvo/platform/files';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';

import { emitGesundheitsIdError } from '../../Features/TwoFactorAuthentication/healthID/events';
import { InSignIn, serve } from '../../Features/TwoFactorAuthentication/signIn/testing/server';
import { BACK_BUTTON_CONFIG } from '../../UI/headers';
import { InteroperabilityVazozExport } from './InteroperabilityVazozExport';

const Stack = createStackNavigator();
const press = async (testID: string) => fireEvent.click(await screen.findByTestId(testID));

test('shows why a transmission failed, and offers to share the report once a retry has succeeded', async () => {
  const answers: Parameters<typeof serve>[0] = {
    'health-id/': [200, { health_ids: [] }],
    'epa-export/': [400, { error: 'Keine Gesundheits-ID' }],
  };
  serve(answers);
  const share = jest.fn<Promise<void>, [ShareData]>(() => Promise.reject(new DOMException('', 'AbortError')));
  Object.assign(navigator, { canShare: () => true, share });
  render(
    <Provider store={configureStore({ reducer: () => null })}>
      <InSignIn>
        <NavigationContainer>
          <Stack.Navigator screenOptions={BACK_BUTTON_CONFIG}>
            <Stack.Screen name="InteroperabilityVazozExport" component={InteroperabilityVazozExport} />
          </Stack.Navigator>
        </NavigationContainer>
      </InSignIn>
    </Provider>,
  );
  await screen.findByTestId('patient_record_intro');
  act(() => emitGesundheitsIdError(new Error('not connected')));
  await screen.findByText(/Dies kann verschiedene Ursachen haben/);

  await press('retry-button');
  await screen.findByText('Keine Gesundheits-ID');

  answers['epa-export/'] = [200, '<Bundle/>' as unknown as object];
  await press('retry-button');
  await screen.findByTestId('patient_record_intro');
  expect(screen.getByText('Daten erfolgreich übertragen')).toBeTruthy();

  await press('export-xml');
  await waitFor(() => expect(share).toHaveBeenCalled());
  expect(share.mock.lastCall?.[0].files?.[0]).toMatchObject({ name: 'data.xml', size: 9 });
  await waitFor(async () => expect(await files.list(temporary)).toEqual([]));
});
