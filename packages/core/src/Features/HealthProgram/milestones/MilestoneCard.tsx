import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type Drawing } from '../../../Images';
import { type MessageId, useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { ColorText } from '../../../UI/markup';
import { ModalCard } from '../../../UI/modals';

interface MilestoneCardProps {
  svg: Drawing;
  title: MessageId;
  text: MessageId;
  /** Replaces the placeholder `week` in the text. */
  week?: number;
  button: MessageId;
  onPress: () => void;
  /** The title of an optional second button. */
  otherButton?: MessageId;
  onOtherPress?: () => void;
}

export function MilestoneCard({ svg, title, text, week, button, onPress, otherButton, onOtherPress }: MilestoneCardProps) {
  const formatMessage = useFormatMessage();
  useTapPause(title); // a second card may replace the first, and a double tap would close it unread
  const { colors, fonts } = getTheme();
  const size = { fontSize: 16, lineHeight: 24 };
  return (
    <ModalCard
      isTall
      svg={svg}
      title={formatMessage({ id: title })}
      text={
        <ColorText
          regularTextStyle={[size, { color: colors.dusk2, fontFamily: fonts.regular }]}
          boldTextStyle={[size, { color: colors.black, fontFamily: fonts.semibold }]}
        >
          {formatMessage({ id: text }, { week: week ?? '' })}
        </ColorText>
      }
    >
      <View style={styles.buttons}>
        <ArticleButton text={formatMessage({ id: button })} testID={button} onPress={onPress} />
        {otherButton && (
          <ArticleButton type="underlined" text={formatMessage({ id: otherButton })} testID={otherButton} onPress={onOtherPress} />
        )}
      </View>
    </ModalCard>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 8 } });
