/*
 * Runs the real tracking editor inside a small app of its own, with a Redux store and a navigation
 * container that belong to this page. The database is opened first, then the store is filled with
 * default values, and only then is anything rendered. From the start screen, a button navigates to
 * the editor as a modal.
 */
import { openLocalDatabase } from '@kelvo/database';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from 'redux';

import { getUnsavedTrackingDefaultValue, initTrackingActionCreator, tracking } from '../../Tracking';
import { TrackingModal } from '../../Tracking/screens';
import { TemplateButton } from '../../UI';

const Stack = createStackNavigator();
/**
 * Kept outside the components so that Start can navigate without props. It works once
 * NavigationContainer has taken it as its ref, which is the case by the time the button can be
 * pressed.
 */
const journal = createNavigationContainerRef<Record<string, undefined>>();

function Start() {
  return (
    <TemplateButton
      title="Öffnen"
      testID="gallery_open"
      onPress={() => {
        // Has to match the name of a Stack.Screen below. The ref's type allows any string, so the
        // compiler would not catch a misspelling.
        journal.navigate('TrackingModal');
      }}
    />
  );
}

/** The editor with a store of its own. Nothing is saved. */
function Journal() {
  // The initialiser function runs once per mount, so renders keep the same store, and leaving and
  // reopening the page starts with a new one.
  const [store] = useState(() => createStore(combineReducers({ tracking })));
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void openLocalDatabase().then(() => {
      // Dispatched before setReady, so the editor can't mount on a store that lacks its initial
      // entry.
      store.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, undefined));
      setReady(true);
    });
  }, [store]);
  // Renders nothing while isReady is false. Turning documentTitle off keeps the navigator from
  // changing the browser's title on the web.
  return (
    isReady && (
      <Provider store={store}>
        <NavigationContainer ref={journal} documentTitle={{ enabled: false }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Start" component={Start} />
            <Stack.Screen name="TrackingModal" component={TrackingModal} options={{ presentation: 'modal' }} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    )
  );
}

export const journalPages: Record<string, ComponentType> = { journal: Journal };
