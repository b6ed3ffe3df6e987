import { type Sound } from '@kelvo/platform/audio';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { Provider } from 'react-redux';

import { api } from '../../Api';
import { navigate, navigationRef } from '../../Routes';
import { InGerman } from '../../UI/testing/InGerman';
import { ArticleDetailsScreen } from './ArticleDetailsScreen';

const Stack = createStackNavigator();
const mockSounds: Sound[] = [];
jest.mock('@kelvo/platform/audio', () => ({
  useSound: (sound: Sound) => {
    mockSounds.push(sound);
    return { seekTo: () => undefined };
  },
}));

test('an exercise that ends while another page covers it closes only its own page', async () => {
  const article = { id: 28, type: 'audio', title: 'Körperreise', audio: 'https://cloudinary.example/voice.mp3', duration: 60 };
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => ({
    data: article,
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  render(
    <InGerman>
      <Provider store={createStore(() => ({ accountInfo: {} }))}>
        <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } })}>
          <NavigationContainer ref={navigationRef}>
            <Stack.Navigator>
              <Stack.Screen name="ProgramV2">{() => 'the program'}</Stack.Screen>
              <Stack.Screen name="ArticleV2" component={ArticleDetailsScreen} />
              <Stack.Screen name="TrackingModal">{() => 'the journal'}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </QueryClientProvider>
      </Provider>
    </InGerman>,
  );
  await act(async () => navigate('ArticleV2', { article: { id: 28 } }));
  await screen.findByText('Körperreise');
  await act(async () => navigate('TrackingModal'));
  await act(async () => mockSounds.findLast(({ source }) => source === article.audio)?.onEnd?.());
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['ProgramV2', 'TrackingModal']);
});
