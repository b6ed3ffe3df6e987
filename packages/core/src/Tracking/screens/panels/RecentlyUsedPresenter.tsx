/*
 * Shows recently used items of any kind in a foldable frame, or a picture when there are none. The
 * caller supplies the items, their keys and their cells, while the frame takes the open state from
 * the store by `componentType`.
 */
import { type ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { RecentlyUsedEmptyState } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { ChangingRows } from '../../../UI/lists';
import { type RecentlyUsedFavouriteComponentType } from '../../trackingTypes';
import { PANEL_HEIGHT, RecentlyUsedFavouriteFrameComponent } from './RecentlyUsedFavouriteFrameComponent';

interface RecentlyUsedPresenterProps<Item> {
  componentType: RecentlyUsedFavouriteComponentType;
  data: readonly Item[];
  /**
   * Must be unique within `data`, because `FlatList` uses it as the key. The joined keys also tell
   * `ChangingRows` what is shown: items `a` and `b` give "a b", and putting `c` first gives "c a
   * b".
   */
  keyOf: (item: Item) => string;
  renderCell: (item: Item) => ReactElement;
}

export function RecentlyUsedPresenter<Item>({ componentType, data, keyOf, renderCell }: RecentlyUsedPresenterProps<Item>) {
  const formatMessage = useFormatMessage();
  return (
    <RecentlyUsedFavouriteFrameComponent
      componentType={componentType}
      headerTitle={formatMessage({ id: '_common.recentlyUsed' })}
      maxHeight={PANEL_HEIGHT}
      placeHolder={data.length === 0 && <RecentlyUsedEmptyState width="100%" height={PANEL_HEIGHT} preserveAspectRatio="xMidYMid slice" />}
    >
      <ChangingRows shown={data.map(keyOf).join(' ')} style={styles.list}>
        <FlatList
          data={data}
          keyExtractor={keyOf}
          renderItem={({ item }) => renderCell(item)}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom: 10 }}
        />
      </ChangingRows>
    </RecentlyUsedFavouriteFrameComponent>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
