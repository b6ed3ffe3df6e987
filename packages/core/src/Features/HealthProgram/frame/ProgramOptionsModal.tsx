/*
 * Shows a bottom sheet with one option, which leads to the content sources of the program.
 * Visibility belongs to the parent, and the sheet asks for a change through `toggleVisibility`.
 * Choosing the option closes the sheet and then dispatches `showLeftHealthAppSnack` with the
 * address for the user's language.
 */
import { CONTENT_SOURCES_URL_DE, CONTENT_SOURCES_URL_EN } from '@kelvo/app-config/constants';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { showLeftHealthAppSnack } from '../../../Dashboard';
import { getDeviceLocale, useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Sheet } from '../../../UI/modals';
import { Text } from '../../../UI/text';

interface ProgramOptionsModalProps {
  isVisible: boolean;
  /**
   * `ProgramPage` passes a function that flips its state, and uses the same one to open the sheet.
   * Calling it while the sheet is hidden would therefore open it.
   */
  toggleVisibility: () => void;
}

export function ProgramOptionsModal({ isVisible, toggleVisibility }: ProgramOptionsModalProps) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { dusk } = getTheme().colors;
  const heading = formatMessage({ id: 'articles.program.programOptions' });
  return (
    <Sheet isOpen={isVisible} onClose={toggleVisibility} label={heading} testID="program_options">
      <View style={styles.sheet}>
        <Text type="small" style={[styles.heading, { color: dusk }]}>
          {heading}
        </Text>
        <Button
          testID="program_options_sources"
          onPress={() => {
            toggleVisibility();
            // The German sources are the fallback: a locale of `fr` gets them too, because the
            // comparison accepts nothing but `en`.
            dispatch(showLeftHealthAppSnack(getDeviceLocale() === 'en' ? CONTENT_SOURCES_URL_EN : CONTENT_SOURCES_URL_DE));
          }}
          style={styles.row}
        >
          <Icon name="info" color={dusk} />
          <Text>{formatMessage({ id: 'articles.program.seeProgramFAQs' })}</Text>
        </Button>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 120, paddingHorizontal: 24 },
  heading: { opacity: 0.7 },
  row: { height: 56, flexDirection: 'row', justifyContent: 'flex-start', gap: 16 },
});
