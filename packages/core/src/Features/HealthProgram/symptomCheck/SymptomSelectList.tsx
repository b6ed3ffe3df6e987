import { type Stored } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type RiskSymptom } from '../../../Api';
import { useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { CheckRow } from '../../../UI/controls';
import { CheckPage } from './CheckPage';
import { EmergencyNote } from './EmergencyNote';

export interface SymptomPageProps {
  symptoms: readonly Stored<'Symptom'>[];
  /** In the order in which the user ticked them. */
  selection: readonly RiskSymptom[];
  onChange: (selection: readonly RiskSymptom[]) => void;
  onContinue: () => void;
}

/** The list of alarm symptoms, where the user ticks the ones that they have. */
export function SymptomSelectList({ symptoms, selection, onChange, onContinue }: SymptomPageProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  return (
    <CheckPage
      title={formatMessage({ id: 'articles.program.riskChecker.riskSymptoms' })}
      text={formatMessage({ id: 'articles.program.riskChecker.pickSymptoms' })}
      buttons={
        <>
          {/* Visible from the start: the phone may end the app before the next page, and a note that appears later could hide a row. */}
          <EmergencyNote />
          <ArticleButton
            testID="symptom_check_continue"
            text={formatMessage({ id: '_common.continue' })}
            disabled={selection.length === 0}
            onPress={onContinue}
          />
        </>
      }
    >
      <View>
        {symptoms.map(({ id, name }, place) => {
          const isTicked = selection.some((entry) => entry.id === id);
          return (
            <View key={id} style={place > 0 && [styles.line, { borderTopColor: colors.skeleton }]}>
              <CheckRow
                testID={`symptom_${id}`}
                text={name}
                font={isTicked ? fonts.medium : undefined}
                value={isTicked}
                onValueChange={(ticked) => {
                  onChange(ticked ? [...selection, { id, started: null }] : selection.filter((entry) => entry.id !== id));
                }}
              />
            </View>
          );
        })}
      </View>
    </CheckPage>
  );
}

const styles = StyleSheet.create({ line: { borderTopWidth: 1 } });
