/*
 * Shows a short note with an optional icon beside it.
 */
import { InfoSvg } from '@kelvo/core/Images/Questionnaire';
import { ColorText } from '@kelvo/core/UI/markup';
import { getTheme } from '@kelvo/theme';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface InfoBoxProps {
  /** May carry our text markup. */
  message?: string | null;
  showIcon?: boolean;
  /**
   * Used for the icon and the regular text. The parts coloured by the markup get no colour from
   * here.
   */
  color?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
}

/** In characters. A longer text has several lines, so the icon is aligned with the first one. */
const ONE_LINE = 50;

/**
 * The default colour is read from the theme at every render, not once when the module loads.
 */
export function InfoBox({ message, showIcon = true, color = getTheme().colors.grey, style, iconStyle }: InfoBoxProps) {
  const { fonts } = getTheme();
  // Null, undefined and an empty text all render nothing, so callers can pass an optional message
  // without checking it.
  if (!message) {
    return null;
  }
  const body = { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18 };
  return (
    <View style={[styles.row, { alignItems: message.length < ONE_LINE ? 'center' : 'flex-start' }, style]}>
      {showIcon && <InfoSvg aria-hidden color={color} style={iconStyle} />}
      <ColorText style={styles.text} regularColor={color} regularTextStyle={{ ...body, color }} coloredTextStyle={body}>
        {message}
      </ColorText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
