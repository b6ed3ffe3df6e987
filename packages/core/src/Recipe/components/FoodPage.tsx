/*
 * Stacks the status bar, a header with a back button and the given content in a column that fills
 * the screen. Going back is left to the navigator around it, so the page must be rendered inside
 * one.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NavigationHeader, PrimaryStatusBar } from '../../UI/layouts';

interface FoodPageProps {
  title: string;
  children: ReactNode;
  testID?: string;
}

/** The frame of the food screens. It draws the header, because the navigator shows none for them. */
export function FoodPage({ title, children, testID }: FoodPageProps) {
  const navigation = useNavigation();
  return (
    <View testID={testID} style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <PrimaryStatusBar />
      <NavigationHeader
        title={title}
        leftButton={{
          isBackButton: true,
          onLeftButtonPress: () => {
            navigation.goBack();
          },
        }}
      />
      {children}
    </View>
  );
}

/**
 * Without `flex: 1`, the page would be only as high as its content, and a list inside would have
 * no limit to scroll within.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });
