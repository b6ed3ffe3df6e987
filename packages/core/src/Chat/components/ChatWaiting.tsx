import { network } from '@kelvo/platform/network';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { LoadingAnimation, OfflineWarning } from '../../UI/overlays';
import { SupportChatContext } from '../ChatContext';

/** Connecting rarely takes longer where there is a connection. */
const PATIENCE_MS = 5000;

/** Until the first messages have come. Who is offline learns it here; the chat appears by itself once the line is back. */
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
