/*
 * Leads the user through a fixed series of explanations in a modal. The component keeps only the
 * index of the current step and reads the picture, texts and button from `steps`. Each press moves
 * one step forward, and the press on the last step calls `onClose`, after which the parent has to
 * set `isOpen` to false. The index isn't reset on closing; `FoodListIntro` opens the modal only
 * when it mounts, and so starts at the first step.
 */
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AfterQuestionnaireFilters, BeforeQuestionnaireFilters } from '../../../Images/Recipe';
import { type MessageId, useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { ColorText } from '../../../UI/markup';
import { ActionModal } from '../../../UI/modals';
import { Text } from '../../../UI/text';
import { FoodItemCategories } from '../../articleTypes';
import { AllergenChip, CrossAllergenChip } from './Chip';
import { FoodItemLabel } from './FoodItemLabel';

/**
 * Given to all the chips in the steps, so that the examples share one text size.
 */
const big = { fontSize: 16, lineHeight: 24 };
/**
 * Uses `styles`, which is declared further down. That works because the function body runs only on
 * rendering, when the module has loaded; `steps` merely creates the elements.
 */
const Chips = ({ children }: { children: ReactNode }) => <View style={styles.chips}>{children}</View>;

/**
 * The texts are message ids, because the steps are created outside a component, where no
 * translation is available.
 */
interface Step {
  top: ReactNode;
  title: MessageId;
  body: MessageId;
  button: MessageId;
}

/**
 * Built once, when the module loads, and shown in this order. The last entry is the one that
 * closes the modal, so its button text has to suit that. Its labels are taken from
 * `FoodItemCategories`, so a category added there appears here too.
 */
const steps: readonly Step[] = [
  {
    top: <BeforeQuestionnaireFilters style={{ maxWidth: '100%' }} />,
    title: 'articles.program.foodListIntroModal.welcomeToFoodList',
    body: 'articles.program.foodListIntroModal.foodlistPrefiltered',
    button: '_common.continue',
  },
  {
    top: <AfterQuestionnaireFilters style={{ maxWidth: '100%' }} />,
    title: 'articles.program.foodListIntroModal.allergiesAndIntolerances',
    body: 'articles.program.foodListIntroModal.youCanFilterOutAllergiesAndIntolerances',
    button: '_common.continue',
  },
  {
    top: (
      <Chips>
        <AllergenChip textStyles={big} />
        <CrossAllergenChip textStyles={big} />
      </Chips>
    ),
    title: 'articles.program.foodListIntroModal.seeAllergiesAndXReactions',
    body: 'articles.program.foodListIntroModal.allergyIndicators',
    button: '_common.continue',
  },
  {
    top: (
      <Chips>
        {Object.values(FoodItemCategories).map((label) => (
          <FoodItemLabel key={label} label={label} textStyles={big} />
        ))}
      </Chips>
    ),
    title: 'articles.program.foodListIntroModal.theseWillBeYourguides',
    body: 'articles.program.foodListIntroModal.iconsGuideWhatToEat',
    button: '_common.understood',
  },
];

/** Explains the food list in four steps. Its button is the only way to continue and to close it. */
export function FoodListIntroModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const formatMessage = useFormatMessage();
  const { fonts, colors, typography } = getTheme();
  const [number, setNumber] = useState(0);
  // The argument is false while the modal is closed and the step's index while it is open. It
  // therefore changes on opening, from false to 0, and again with each step.
  useTapPause(isOpen && number);
  const step = steps[number];
  // Both styles of the body text start from this one, so bold passages differ only in their font.
  const text = { ...typography.normal, color: colors.dusk };
  return (
    <ActionModal isVisible={isOpen}>
      {step && (
        <>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.card}>
            <View style={styles.top}>{step.top}</View>
            <Text role="heading" aria-level={1} style={[styles.title, { fontFamily: fonts.semibold, color: colors.dusk }]}>
              {formatMessage({ id: step.title })}
            </Text>
            <ColorText regularTextStyle={text} boldTextStyle={{ ...text, fontFamily: fonts.semibold }}>
              {formatMessage({ id: step.body })}
            </ColorText>
          </ScrollView>
          <ArticleButton
            testID="foodListIntro_button"
            text={formatMessage({ id: step.button })}
            style={styles.button}
            onPress={() => {
              // With four steps, the indexes 0 to 2 move on and 3 closes. Comparing with the
              // length keeps this right when steps are added or removed.
              if (number === steps.length - 1) {
                onClose();
              } else {
                setNumber(number + 1);
              }
            }}
          />
        </>
      )}
    </ActionModal>
  );
}

/**
 * The scroll area takes only the height that its content needs, but may shrink. Long or enlarged
 * text then scrolls while the button below stays visible. The minimum height of `top` keeps the
 * title from jumping up in steps with low pictures.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  card: { padding: 24, paddingBottom: 0, gap: 16 },
  button: { margin: 24, marginTop: 16 },
  top: { minHeight: 176, alignItems: 'center', justifyContent: 'center' },
  chips: { alignItems: 'center', gap: 12 },
  title: { fontSize: 20, lineHeight: 26 },
});
