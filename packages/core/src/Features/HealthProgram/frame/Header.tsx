/*
 * Lays out the full header of a program page: a small line, the title, an optional progress bar,
 * and a row with Markdown text and the menu button. It sets no background and uses white for its
 * texts, bar and icon, so the parent must supply a darker colour. It holds no menu state and just
 * reports a press through `onMenuPress`. The bar is hidden from screen readers.
 */
import { isSmallScreen } from '@kelvo/app-config/constants';
import { getTheme, markdownStyles } from '@kelvo/theme';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { useFormatMessage } from '../../../Language';
import { Markdown } from '../../../Markdown';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';

/**
 * `progress` becomes a width in percent, so 0.25 fills 25% of the track. A value of 0 still draws
 * the empty track, while `undefined` leaves it out.
 */
export interface HeaderProps {
  title: string;
  superTitle: string;
  /** Markdown. */
  subTitle: string;
  /** 0 to 1 */
  progress?: number;
  onMenuPress: () => void;
}

/** The program's name and the user's progress. */
export function Header({ title, superTitle, subTitle, progress, onMenuPress }: HeaderProps) {
  // The button's label reuses the message that serves as the heading of the options sheet, without
  // its first colon.
  const formatMessage = useFormatMessage();
  const { fonts } = getTheme();
  // Memoized so that `Markdown` receives the same style object on each render for as long as
  // `fonts` stays the same.
  const line = useMemo(() => {
    const text = { fontSize: 12, lineHeight: 16, color: 'white', textTransform: 'uppercase', fontFamily: fonts.medium } as const;
    // `strong` must follow the spread, or a `strong` style from `markdownStyles` would replace it.
    return { ...markdownStyles(text), strong: { fontFamily: fonts.semibold } };
  }, [fonts]);
  return (
    <View style={styles.header}>
      <Text type="small" style={styles.white}>
        {superTitle}
      </Text>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={1}
        style={[styles.white, styles.title, isSmallScreen() && styles.smallTitle, { fontFamily: fonts.semibold }]}
      >
        {title}
      </Text>
      {progress !== undefined && (
        <View aria-hidden style={styles.track}>
          <View style={[styles.fill, { width: `${progress * 100}%` }]} />
        </View>
      )}
      <View style={styles.row}>
        <View style={styles.subTitle}>
          <Markdown styles={line}>{subTitle}</Markdown>
        </View>
        <Button
          testID="program_options_button"
          accessibilityLabel={formatMessage({ id: 'articles.program.programOptions' }).replace(':', '')}
          onPress={onMenuPress}
          style={styles.menu}
        >
          <Svg aria-hidden width={24} height={24} viewBox="0 0 24 24" fill="white">
            {[5, 12, 19].map((x) => (
              <Circle key={x} cx={x} cy={12} r={2} />
            ))}
          </Svg>
        </Button>
      </View>
    </View>
  );
}

/**
 * The menu button is 44 wide around an icon of 24, which leaves 10 on both sides when centred. The
 * negative right margin of `menu` cancels that space, so the icon lines up with the header's
 * padding.
 */
const styles = StyleSheet.create({
  header: { flex: 1, paddingHorizontal: 16, paddingTop: 8 },
  white: { color: 'white' },
  title: { fontSize: 24, lineHeight: 32, paddingRight: 92 },
  // Lets the longest program name fit beside the toolkit button.
  smallTitle: { fontSize: 20 },
  track: { height: 3, marginTop: 6, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  fill: { height: 3, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center' },
  // Compensates for the bottom margin of the Markdown paragraph, which would push the text up.
  subTitle: { flex: 1, marginBottom: -12 },
  menu: { width: 44, height: 40, marginRight: -10 },
});
