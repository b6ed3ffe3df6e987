/*
 * Draws a card whose header opens and closes a list of check rows, one for each tag that has a
 * name. Whether it is open is kept here, but the ticks come from `filters`. A press on a row only
 * reports the tag's id to the caller, and the tick changes once the caller passes new `filters`.
 */
import { FoodTagSchema } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { CheckRow } from '../../../UI/controls';
import { Icon } from '../../../UI/icons';
import { ServerImage } from '../../../UI/pictures';
import { Text } from '../../../UI/text';

interface FoodFilterGroupProps {
  image?: string;
  title: string;
  tags: readonly { id: number; name?: string | null }[];
  /** True: foods with this tag are hidden. */
  filters: Readonly<Record<number, boolean>>;
  /**
   * Receives the id alone and not the new value, so the caller has to work that out from its
   * current filters.
   */
  onPressFilter: (tagId: number) => void;
}

/** A group of tags to filter by, collapsed at first. Its header shows how many of the tags are hidden from the food list. */
export function FoodFilterGroup({ image, title, tags, filters, onPressFilter }: FoodFilterGroupProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const [isOpen, setOpen] = useState(false);
  // TypeScript checks no single props when a value of type `object` is spread, so the attribute
  // can be passed whether or not the props of `Button` declare it.
  const isExpanded: object = { 'aria-expanded': isOpen };
  // A tag without an entry in `filters` counts as not hidden. With the tags 1, 2 and 3 and the
  // filters 1: true and 2: false, the header shows a count of 1.
  return (
    <View style={[styles.card, { backgroundColor: colors.white }]}>
      <Button
        {...isExpanded}
        testID={`foodFilters_${title}`}
        onPress={() => {
          // Closing removes the rows from the tree. Nothing is lost by that, since they take their
          // ticks from `filters` when they are drawn again.
          setOpen(!isOpen);
        }}
        style={styles.head}
      >
        {image ? <ServerImage accessibilityLabel="" source={image} style={styles.picture} /> : null}
        <View style={styles.texts}>
          <Text style={{ fontFamily: fonts.medium, color: colors.dusk }}>{title}</Text>
          <Text type="small" style={styles.count}>
            {formatMessage({ id: 'articles.program.foodListFilters.filteredOut' }, { num: tags.filter(({ id }) => filters[id]).length })}
          </Text>
        </View>
        <View style={isOpen && styles.turned}>
          <Icon name="chevronDown" color={colors.dusk} />
        </View>
      </Button>
      {isOpen && (
        <View style={styles.tags}>
          {tags.filter(FoodTagSchema.hasName).map(({ id, name }) => (
            <CheckRow
              key={id}
              testID={`foodFilter_${id}`}
              text={name ?? ''}
              value={filters[id] ?? false}
              onValueChange={() => {
                onPressFilter(id);
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, boxShadow: '0 4px 16px rgba(0, 0, 0, 0.08)' },
  head: { flexDirection: 'row', gap: 16, minHeight: 72, padding: 16 },
  picture: { width: 40, height: 40 },
  texts: { flex: 1 },
  count: { fontSize: 12, textTransform: 'uppercase' },
  turned: { transform: [{ rotate: '180deg' }] },
  tags: { paddingHorizontal: 16, paddingBottom: 8 },
});
