import { network } from '@kelvo/platform/network';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { LoadingAnimation, OfflineWarning } from '../../UI/overlays';
import { SupportChatContext } from '../ChatContext';

/** Connecting rarely takes longer than this while the device is online. */
const PATIENCE_MS = 5000;

/** Shown until the first messages have loaded. Tells the user when they are offline; the chat opens by itself once they are online. */
export function ChatWaiting() {
  const formatMessage = useFormatMessage();
  const { reconnect } = useContext(SupportChatContext);
  const [tries, setTries] = useState(0);
  const [isInVain, setInVain] = useState(false);
  useEffect(() => {
    const giveUp = () => setInVain(true);
    const timer = setTimeout(giveUp, PATIENCE_MS);
    const stop = network.onChange(({ isConnected }) => isConnected === false && giveUp());
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [tries]);
  const retry = () => {
    setInVain(false);
    setTries(tries + 1);
    reconnect();
  };
  return isInVain ? (
    <OfflineWarning title={formatMessage({ id: 'chat.noConnection' })} onRetry={retry} />
  ) : (
    <View style={styles.waiting}>
      <LoadingAnimation />
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
