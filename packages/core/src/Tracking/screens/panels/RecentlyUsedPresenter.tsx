import { type ReactElement } from 'react';
import { FlatList } from 'react-native';

import { RecentlyUsedEmptyState } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { type RecentlyUsedFavouriteComponentType } from '../../trackingTypes';
import { PANEL_HEIGHT, RecentlyUsedFavouriteFrameComponent } from './RecentlyUsedFavouriteFrameComponent';

interface RecentlyUsedPresenterProps<Item> {
  componentType: RecentlyUsedFavouriteComponentType;
  data: readonly Item[];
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
      <FlatList
        data={data}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderCell(item)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: 10 }}
      />
    </RecentlyUsedFavouriteFrameComponent>
  );
}
