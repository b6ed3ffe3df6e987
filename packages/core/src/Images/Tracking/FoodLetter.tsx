/*
 * Shows a food without a picture of its own as a tinted circle with a letter, or with the general
 * food icon if there is no letter.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { TrackingIcon } from './TrackingIcon';

const umlauts: Record<string, string> = { Ae: 'Ä', Oe: 'Ö', Ue: 'Ü' };

/** Soft tints, so that a list of foods isn't all of one colour. */
const tints = ['#D2EEDD', '#FFF8CC', '#DDF2F8', '#F0CBD6', '#E6DDF3'];

/** `name` comes from `customFoodItemImageFromName`: "LetterA" to "LetterZ", "LetterAe", "LetterOe", "LetterUe" or "NoPicture". */
export function FoodLetter({ name, size = 38, style }: { name: string; size?: number; style?: StyleProp<ViewStyle> }) {
  const code = name.startsWith('Letter') ? name.slice('Letter'.length) : '';
  // A code without an entry is used as it stands: "LetterUe" gives "Ü", "LetterB" gives "B".
  const letter = umlauts[code] ?? code;
  const { colors, fonts } = getTheme();
  // The tint follows from the letter, so a letter keeps its colour: "A" is 65, and 65 % 5 = 0
  // picks the first. The caller's `style` comes last and can override size and tint.
  return (
    <View
      aria-hidden
      style={[
        styles.circle,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: tints[(letter.codePointAt(0) ?? 0) % tints.length] },
        style,
      ]}
    >
      {letter ? (
        <Text style={{ fontFamily: fonts.semibold, fontSize: size * 0.48, lineHeight: size * 0.6, color: colors.dusk }}>{letter}</Text>
      ) : (
        <TrackingIcon name="iCNFood" size={size * 0.55} color={colors.dusk} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });
