/*
 * Draws a header and, below it, a foldable area with either a list or its placeholder. Whether it
 * is open is kept in the store under `componentType`, not in the component: a press on the header
 * dispatches the toggle, and the selector brings the new state back to the arrow, the fold and the
 * accessibility attribute. Frames with the same `componentType` therefore open and close together.
 */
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
  /** Shown instead of `children` when the list is empty. */
  placeHolder?: ReactNode;
  /**
   * Also shown when `placeHolder` is `false`, so a caller can pass `isEmpty && <Placeholder />`.
   */
  children: ReactNode;
}

/** The height of the expanded list, if there is enough space. */
export const PANEL_HEIGHT = 191;

/** A list below a header that expands and collapses it. */
export function RecentlyUsedFavouriteFrameComponent(props: RecentlyUsedFavouriteFrameComponentProps) {
  const { componentType, headerTitle, maxHeight, placeHolder, children } = props;
  const { colors, fonts } = getTheme();
  const dispatch = useDispatch();
  const isOpen = useSelector(({ tracking }: WithTracking) =>
    getRecentlyUsedFavouriteExpandedState(tracking.recentlyUsedFavouriteComponentsState, componentType),
  );
  // As a plain `object`, the attribute can be spread without being checked against the props of
  // `Button`.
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

/**
 * The header's 44 is also the `minHeight` of the panel in `EditorWithPanel`, so a frame squeezed
 * to that height there still has room for its header. The arrow points down when open, and
 * `turned` makes it point up when closed.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  header: { height: 44, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  title: { fontSize: 13, lineHeight: 20, textTransform: 'uppercase' },
  arrow: { transitionProperty: 'transform', transitionDuration: '200ms' } as object,
  turned: { transform: [{ rotate: '180deg' }] },
});
