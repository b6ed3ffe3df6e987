/*
 * Renders the markdown text that arrives in the route parameters as a scrollable page. Whoever
 * navigates here must pass the document's full text as `policy`, because nothing is looked up or
 * loaded here.
 */
import { useTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';

import { Markdown } from '../../../Markdown';
import { useInsets } from '../../../UI/layouts';

type Routes = { Consent: { policy: string } };

/** Shows the document that a consent refers to. */
export function ConsentScreen() {
  const { policy } = useRoute<RouteProp<Routes, 'Consent'>>().params;
  const { theme, markdownStyles } = useTheme();
  // Added as padding inside the scrolled content, so the last lines can be scrolled clear of the
  // bottom inset.
  const { bottom } = useInsets();
  const text = { fontFamily: theme.fonts.regular, fontSize: 14, letterSpacing: 0.25, color: theme.colors.black };
  return (
    <ScrollView style={{ backgroundColor: theme.colors.white }} contentContainerStyle={{ margin: 20, paddingBottom: bottom }}>
      <Markdown styles={markdownStyles(text)}>{policy}</Markdown>
    </ScrollView>
  );
}
