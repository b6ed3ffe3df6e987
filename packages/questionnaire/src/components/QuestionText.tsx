import { isSmallScreen } from '@kelvo/app-config/constants';
import { useHeadingFocus } from '@kelvo/core/UI/layouts';
import { ColorText } from '@kelvo/core/UI/markup';
import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { useLinkOpener } from '../flow/useLinkOpener';

export function QuestionText({ text }: { text: string }) {
  const open = useLinkOpener();
  const heading = useHeadingFocus();
  const isSmall = isSmallScreen();
  const { colors, fonts } = getTheme();
  const headline = { fontFamily: fonts.medium, fontSize: isSmall ? 18 : 25, lineHeight: isSmall ? 25 : 33 };
  return (
    <View ref={heading} role="heading" aria-level={1} tabIndex={-1} style={{ outlineWidth: 0 }}>
      <ColorText
        regularTextStyle={{ ...headline, color: colors.dusk }}
        coloredTextStyle={headline}
        boldTextStyle={{ ...headline, fontFamily: fonts.semibold }}
        linkTextStyle={{ ...headline, color: colors.sea, textDecorationLine: 'underline' }}
        openURL={(url, { title }) => open(url, title)}
      >
        {text}
      </ColorText>
    </View>
  );
}
