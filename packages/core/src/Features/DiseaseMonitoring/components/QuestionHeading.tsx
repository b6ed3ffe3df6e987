import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { useHeadingFocus } from '../../../UI/layouts';
import { ColorText } from '../../../UI/markup';

/** The text of the question, which may contain markup, see `ColorText`. */
export function QuestionHeading({ children }: { children: string }) {
  const { colors, fonts } = getTheme();
  const heading = useHeadingFocus();
  const large = { fontSize: 20, lineHeight: 28 };
  return (
    <View ref={heading} role="heading" aria-level={1} tabIndex={-1} style={{ outlineWidth: 0 }}>
      <ColorText
        regularTextStyle={[large, { color: colors.black, fontFamily: fonts.regular }]}
        boldTextStyle={[large, { color: colors.black, fontFamily: fonts.semibold }]}
        coloredTextStyle={[large, { fontFamily: fonts.semibold }]}
      >
        {children}
      </ColorText>
    </View>
  );
}
