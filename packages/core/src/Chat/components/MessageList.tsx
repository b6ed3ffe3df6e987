import { alert } from '@kelvo/platform/alerts';
import { type ChatMessage } from '@kelvo/platform/chat';
import { getTheme } from '@kelvo/theme';
import { Fragment, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { Text } from '../../UI/text';
import { MessageBubble } from './MessageBubble';

/** In pixels: earlier messages are fetched when the user has scrolled this close to the oldest one. */
const NEAR = 200;

interface MessageListProps {
  messages: readonly ChatMessage[];
  /** Resolves to false once there are no older messages. */
  loadEarlier?: () => Promise<boolean>;
}

/**
 * The newest message is at the bottom. The list is a reversed column: it starts scrolled to the bottom, and older messages that are added
 * at the top don't move the visible ones.
 */
export function MessageList({ messages, loadEarlier }: MessageListProps) {
  const { formatDate, formatMessage } = useIntl();
  const { colors } = getTheme();
  const sizes = useRef({ shown: 0, whole: 0 });
  const isBusy = useRef(false);
  const isComplete = useRef<typeof loadEarlier>(undefined); // the `loadEarlier` that has reached the end; a reconnect passes a new one

  const loadIfNear = async (above: number) => {
    if (above > NEAR || isBusy.current || !loadEarlier || isComplete.current === loadEarlier || messages.length === 0) {
      return;
    }
    isBusy.current = true;
    try {
      if (!(await loadEarlier())) {
        isComplete.current = loadEarlier;
      }
    } catch {
      alert(formatMessage({ id: 'chat.earlierNotLoaded' }), formatMessage({ id: '_common.checkNetworkExplanation' }));
    } finally {
      isBusy.current = false;
    }
  };
  const measured = (change: Partial<typeof sizes.current>) => {
    Object.assign(sizes.current, change);
    const { shown, whole } = sizes.current;
    if (shown > 0 && whole > 0 && whole <= shown) {
      void loadIfNear(0); // nothing to scroll
    }
  };

  const dayOf = ({ sentAt }: ChatMessage) => formatDate(sentAt, { dateStyle: 'long' });
  return (
    <ScrollView
      role="log"
      tabIndex={0}
      style={styles.list}
      scrollEventThrottle={100}
      onLayout={({ nativeEvent }) => measured({ shown: nativeEvent.layout.height })}
      onContentSizeChange={(_, whole) => measured({ whole })}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
        void loadIfNear(contentSize.height - layoutMeasurement.height - Math.abs(contentOffset.y))
      }
    >
      <View style={styles.messages}>
        {messages.map((message, position) => {
          const before = messages[position - 1];
          const day = dayOf(message);
          return (
            <Fragment key={message.id}>
              {(!before || dayOf(before) !== day) && <Text style={[styles.day, { color: colors.blueBerry }]}>{day}</Text>}
              <MessageBubble message={message} />
            </Fragment>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, flexDirection: 'column-reverse' },
  messages: { padding: 16, paddingBottom: 8 },
  day: { fontSize: 12, lineHeight: 16, textAlign: 'center', marginVertical: 8 },
});
