/*
 * Shows the preparation steps as Markdown in a tinted card, with a button below them that passes
 * the press on to the parent. Tracking itself happens in `onPressTracking`; the card neither waits
 * for it nor shows its result.
 */
import { getTheme, listMarkdownStyles } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Markdown } from '../../../../Markdown';
import { TemplateButton } from '../../../../UI/buttons';
import { Text } from '../../../../UI/text';
import { testIds } from '../../testIds';

interface InstructionCardProps {
  /**
   * Markdown source, not plain text: list markers and the like are turned into formatting.
   */
  instructions: string;
  onPressTracking: () => void;
}

export function InstructionCard({ instructions, onPressTracking }: InstructionCardProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.card, { backgroundColor: colors.primaryOpacity10 }]}>
      <Text type="header4">{formatMessage({ id: 'recipe.detailScreen.preparation', defaultMessage: 'Preparation' })}</Text>
      <Markdown styles={listMarkdownStyles({ fontFamily: fonts.regular })}>{instructions}</Markdown>
      <TemplateButton
        title={formatMessage({ id: 'recipe.detailScreen.addToTracking', defaultMessage: 'Add to tracking' })}
        testID={testIds.RecipeDetailsScreen.trackingButton}
        onPress={onPressTracking}
      />
    </View>
  );
}

/**
 * The negative margin widens the card by 8 on each side. With the padding of 16, its text starts 8
 * further in than the text around the card.
 */
const styles = StyleSheet.create({ card: { marginHorizontal: -8, marginBottom: 24, padding: 16, borderRadius: 8, gap: 16 } });
