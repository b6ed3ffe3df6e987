import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { toggleRecentlyUsedFavouriteActionCreator } from '../../trackingActions';
import { getRecentlyUsedFavouriteExpandedState } from '../../trackingSelectors';
import { type RecentlyUsedFavouriteComponentType, type WithTracking } from '../../trackingTypes';
import { Fold } from '../../../UI/layouts';

interface RecentlyUsedFavouriteFrameComponentProps {
  componentType: RecentlyUsedFavouriteComponentType;
  headerTitle: string;
  maxHeight: number;
  /** In place of the content as long as there is none. */
  placeHolder?: ReactNode;
  children: ReactNode;
}

/** Of the open list, where there is room for it. */
export const PANEL_HEIGHT = 191;

/** A list under a bar that opens and closes it. */
export function RecentlyUsedFavouriteFrameComponent(props: RecentlyUsedFavouriteFrameComponentProps) {
  const { componentType, headerTitle, maxHeight, placeHolder, children } = props;
  const { colors, fonts } = getTheme();
  const dispatch = useDispatch();
  const isOpen = useSelector(({ tracking }: WithTracking) =>
    getRecentlyUsedFavouriteExpandedState(tracking.recentlyUsedFavouriteComponentsState, componentType),
  );
  const state: object = { 'aria-expanded': isOpen };
  return (
    <View style={styles.frame}>
      <Button
        {...state}
        onPress={() => {
          dispatch(toggleRecentlyUsedFavouriteActionCreator(componentType));
        }}
        style={[styles.header, { backgroundColor: colors.aquaHaze }]}
      >
        <Text style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>{headerTitle}</Text>
        <View style={[styles.arrow, !isOpen && styles.turned]}>
          <Icon name="chevronDown" size={18} color={colors.darkGrey} />
        </View>
      </Button>
      <Fold isOpen={isOpen} height={maxHeight}>
        {placeHolder || children}
      </Fold>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  header: { height: 44, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  title: { fontSize: 13, lineHeight: 20, textTransform: 'uppercase' },
  arrow: { transitionProperty: 'transform', transitionDuration: '200ms' } as object,
  turned: { transform: [{ rotate: '180deg' }] },
});
