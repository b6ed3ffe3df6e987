import { type Stored } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { AllergenChip, CrossAllergenChip } from './Chip';
import { useAllergyWarnings } from '../hooks/useAllergyWarnings';

/** Shows how well a food is tolerated and whether the user is allergic to it, and explains this on request. */
export function ToleranceRow({ food, children }: { food: Stored<'FoodItemSchema'>; children: ReactNode }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { isAllergen, isCrossAllergen } = useAllergyWarnings(food);
  const [isInfoOpen, setInfoOpen] = useState(false);
  const isExpanded: object = { 'aria-expanded': isInfoOpen };
  // Users may try a food with a possible cross-reaction, but not one that they are allergic to.
  const info = isAllergen
    ? 'articles.foodList.allergicFood'
    : isCrossAllergen
      ? 'articles.foodList.riskyFood'
      : 'articles.foodList.weekRestriction';
  return (
    <View style={styles.above}>
      <Text type="small" style={styles.caption}>
        {formatMessage({ id: 'articles.foodList.compatibility' })}
      </Text>
      <View style={styles.row}>
        <View style={styles.chips}>
          {children}
          {isAllergen && <AllergenChip />}
          {isCrossAllergen && <CrossAllergenChip />}
        </View>
        <Button
          {...isExpanded}
          testID="foodDetail_info"
          accessibilityLabel={formatMessage({ id: 'articles.foodList.disclaimer' })}
          onPress={() => {
            setInfoOpen(!isInfoOpen);
          }}
          style={styles.button}
        >
          <Icon name="info" size={20} color={isInfoOpen ? colors.dusk2 : colors.mediumGrey} />
        </Button>
      </View>
      {isInfoOpen && (
        <View style={[styles.info, { backgroundColor: colors.aquaHaze }]}>
          <Text type="small" style={styles.centred}>
            {formatMessage({ id: info })}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The open menu of `LabelDropdown` must cover the content below.
  above: { zIndex: 1 },
  caption: { textTransform: 'uppercase' },
  row: { flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  button: { width: 48, height: 48, marginRight: -12 },
  info: { marginHorizontal: -24, paddingHorizontal: 24, paddingVertical: 16 },
  centred: { textAlign: 'center' },
});
