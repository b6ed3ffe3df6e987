/*
 * Shows the parts of the food lists with sample data. The label dropdown and the filter group are
 * live: each reports a change to a setter here and is drawn again from the new state. The other
 * parts get fixed props, apart from the intro modal, whose open flag comes from Opener.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FoodCard, FoodFilterGroup, FoodItemLabel, FoodListIntroModal, type FoodRating, LabelDropdown } from '../../Articles/components';
import { Opener } from '../Opener';
import { picture } from '../picture';
import { Specimen } from '../Specimen';

/**
 * One entry for each label, plus a second risky one with a serving size. As that label occurs
 * twice it could not serve as a key, so the list is keyed by index, which is fine because it never
 * changes order.
 */
const ratings: readonly FoodRating[] = [
  { label: 'good' },
  { label: 'risky' },
  { label: 'risky', servingSize: 2, servingSizeUnit: 'tbsp' },
  { label: 'bad' },
];
/**
 * The index becomes the id: 0, 1 and 2. The filter state is keyed by these ids.
 */
const tags = ['Laktose', 'Fruktose', 'Fruktane'].map((name, id) => ({ id, name }));
const press = () => undefined;

function FoodLists() {
  const [label, setLabel] = useState<'good' | 'risky' | 'bad'>('good');
  // Only id 1, the second tag, starts switched on. Ids that are missing count as off.
  const [filters, setFilters] = useState<Record<number, boolean>>({ 1: true });
  return (
    <>
      <Specimen name="FoodItemLabel">
        <View style={styles.row}>
          {ratings.map((rating, index) => (
            <FoodItemLabel key={index} {...rating} />
          ))}
        </View>
      </Specimen>
      <Specimen name="LabelDropdown">
        <View style={styles.row}>
          <LabelDropdown value={label} options={['good', 'risky', 'bad']} onChange={setLabel} />
        </View>
      </Specimen>
      <Specimen name="FoodCard">
        <FoodCard image={picture} title="Kartoffeln, Getreide & Beilagen" onPress={press} />
      </Specimen>
      <Specimen name="FoodFilterGroup">
        <FoodFilterGroup
          image={picture}
          title="Unverträglichkeiten"
          tags={tags}
          filters={filters}
          onPressFilter={(id) => {
            // Works on the previous state, so quick presses in a row all count, and copies the
            // other filters unchanged. A missing id is undefined, so its first press makes it
            // true.
            setFilters((before) => ({ ...before, [id]: !before[id] }));
          }}
        />
      </Specimen>
      <Specimen name="FoodListIntroModal">
        <Opener>{(isOpen, close) => <FoodListIntroModal isOpen={isOpen} onClose={close} />}</Opener>
      </Specimen>
    </>
  );
}

export const foodListPages: Record<string, ComponentType | undefined> = { foodLists: FoodLists };

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
