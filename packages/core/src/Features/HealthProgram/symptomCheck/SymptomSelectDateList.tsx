import { dayFrom, formatDate } from '@kelvo/app-config/dates';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type RiskSymptom } from '../../../Api';
import { DayDelete, DayOpen, DaySet } from '../../../Images/SymptomCheck';
import { useFormatMessage } from '../../../Language';
import { ArticleButton, Button } from '../../../UI/buttons';
import { DatePickerRow } from '../../../UI/controls';
import { Text } from '../../../UI/text';
import { CheckPage } from './CheckPage';
import { EmergencyNote } from './EmergencyNote';
import { type SymptomPageProps } from './SymptomSelectList';

interface SymptomSelectedRowProps {
  name: string;
  entry: RiskSymptom;
  onChange: (started: string | null) => void;
}

function SymptomSelectedRow({ name, entry: { id, started }, onChange }: SymptomSelectedRowProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const pressed: object = { 'aria-pressed': started !== null };
  const Mark = started ? DaySet : DayOpen;
  return (
    <View>
      <Button
        {...pressed}
        testID={`symptom_day_${id}`}
        accessibilityLabel={name}
        style={styles.row}
        onPress={() => {
          onChange(started ? null : formatDate(now()));
        }}
      >
        <Mark aria-hidden />
        <Text style={[styles.name, { fontFamily: fonts.medium, color: colors.dusk }]}>{name}</Text>
      </Button>
      {started && (
        <View style={[styles.day, { backgroundColor: colors.greyBg }]}>
          <Text type="small">{formatMessage({ id: 'articles.program.riskChecker.dateTitle' })}</Text>
          <DatePickerRow
            mode="date"
            defaultValue={dayFrom(started)}
            maximum={now()}
            deleteButtonImage={<DayDelete aria-hidden />}
            onSelectDate={(date) => {
              onChange(formatDate(date));
            }}
            onClear={() => {
              onChange(null);
            }}
          />
        </View>
      )}
    </View>
  );
}

/** Asks when each symptom began. The dates are optional. */
export function SymptomSelectDateList({ symptoms, selection, onChange, onContinue, isSaving }: SymptomPageProps & { isSaving: boolean }) {
  const formatMessage = useFormatMessage();
  return (
    <CheckPage
      title={formatMessage({ id: 'articles.program.riskChecker.logSymptoms' })}
      text={formatMessage({ id: 'articles.program.riskChecker.timeText' })}
      buttons={
        <>
          <EmergencyNote />
          <ArticleButton
            testID="symptom_check_save"
            text={formatMessage({ id: '_common.saveContinue' })}
            disabled={isSaving}
            onPress={onContinue}
          />
        </>
      }
    >
      {selection.map((entry) => (
        <SymptomSelectedRow
          key={entry.id}
          name={symptoms.find(({ id }) => id === entry.id)?.name ?? ''}
          entry={entry}
          onChange={(started) => {
            onChange(selection.map((other) => (other === entry ? { ...entry, started } : other)));
          }}
        />
      ))}
      <Text type="small">{formatMessage({ id: 'articles.program.riskChecker.logDisclaimer' })}</Text>
    </CheckPage>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', justifyContent: 'flex-start', gap: 12 },
  name: { flex: 1 },
  day: { padding: 12, borderRadius: 8, gap: 8 },
});
