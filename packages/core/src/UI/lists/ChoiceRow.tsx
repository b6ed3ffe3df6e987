import { getTheme } from '@kelvo/theme';
import { type ComponentType, createContext, memo, type ReactNode, use, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../buttons';
import { Icon } from '../icons';
import { Text } from '../text';

export interface ChoiceRowProps<Item> {
  item: Item;
  name: string;
  isSelected: boolean;
  onPress: (item: Item, isSelected: boolean) => void;
  /** Shown before the name. */
  Picture?: ComponentType<{ item: Item }>;
  testID?: string;
}

export const CHOICE_ROW_HEIGHT = 52;

/** The content of a row. It is a context so that a search re-renders only this, not the button around it, which is ten times as slow. */
const Content = createContext<{ name: string; picture: ReactNode }>({ name: '', picture: null });
const Name = () => use(Content).name;
const RowPicture = () => use(Content).picture;

interface FrameProps {
  isSelected: boolean;
  onPress: () => void;
  testID: string | undefined;
}

const Frame = memo(function Frame({ isSelected, onPress, testID }: FrameProps) {
  const { colors } = getTheme();
  const web: object = {
    'aria-pressed': isSelected,
    // Keeps the focus in the search field. Otherwise the on-screen keyboard would close and open again with each choice.
    onMouseDown: (event: MouseEvent) => {
      event.preventDefault();
    },
  };
  return (
    <Button {...web} testID={testID} onPress={onPress} style={[styles.row, { borderBottomColor: colors.ultraLightGrey }]}>
      <RowPicture />
      <Text numberOfLines={2} style={[styles.name, { color: isSelected ? colors.primaryDark : colors.darkGrey }]}>
        <Name />
      </Text>
      <Icon name={isSelected ? 'correct' : 'add'} color={isSelected ? colors.primary : colors.mediumGrey} />
    </Button>
  );
});

/** A row that is selected with one tap and deselected with another. */
function Row<Item>({ item, name, isSelected, onPress, Picture, testID }: ChoiceRowProps<Item>) {
  const press = useRef(() => undefined as void);
  useLayoutEffect(() => {
    press.current = () => {
      onPress(item, isSelected);
    };
  }, [onPress, item, isSelected]);
  const pressShown = useCallback(() => {
    press.current();
  }, []);
  const content = useMemo(() => ({ name, picture: Picture && <Picture item={item} /> }), [name, Picture, item]);
  return (
    <Content value={content}>
      <Frame isSelected={isSelected} onPress={pressShown} testID={testID} />
    </Content>
  );
}

/** Memoised, because lists have thousands of rows: a row re-renders only when one of its props changes. */
export const ChoiceRow = memo(Row) as typeof Row;

const styles = StyleSheet.create({
  row: { height: CHOICE_ROW_HEIGHT, flexDirection: 'row', gap: 12, paddingHorizontal: 12, borderBottomWidth: 1 },
  name: { flex: 1, fontSize: 15, lineHeight: 20 },
});
