import { NavigationContext } from '@react-navigation/native';
import { useContext, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { IconButton } from '../forms/IconButton';
import { layoutStyles } from '../forms/layoutStyles';
import { useBackKey } from './useBackKey';
import { useInsets } from '../useInsets';

export interface MainLayoutProps {
  children?: ReactNode;
  isSafeArea?: boolean;
  bgColor?: string;
  /** `false` hides the back button and blocks the phone's back key. `undefined` only hides the button. */
  showBackBtn?: boolean;
  /** Shows an empty space instead of the back button, and blocks the phone's back key. */
  showEmptyBackBtn?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The frame of the sign-up, sign-in and recovery screens, the password change and the policy update. */
export function MainLayout({ children, isSafeArea = false, bgColor, showBackBtn, showEmptyBackBtn = false, style }: MainLayoutProps) {
  const formatMessage = useFormatMessage();
  const navigation = useContext(NavigationContext);
  const insets = useInsets();
  useBackKey(() => true, showBackBtn === false || showEmptyBackBtn);

  const { padding, paddingHorizontal } = StyleSheet.flatten(style) ?? {};
  const hasOwnPadding = (paddingHorizontal ?? padding) !== undefined;
  const top = showEmptyBackBtn ? (
    <IconButton type="empty" style={layoutStyles.paddingV10} />
  ) : (
    showBackBtn && (
      <IconButton
        type="back"
        testID="backButton"
        accessibilityLabel={formatMessage({ id: '_common.goBack' })}
        onPress={() => {
          if (navigation?.canGoBack()) {
            navigation.goBack();
          }
        }}
        style={[styles.back, !hasOwnPadding && layoutStyles.paddingH15]}
      />
    )
  );
  const content = <View style={[styles.content, { backgroundColor: bgColor }, !isSafeArea && style]}>{children}</View>;

  if (!isSafeArea) {
    return (
      <>
        {top}
        {content}
      </>
    );
  }
  return (
    <View
      style={[
        styles.screen,
        {
          backgroundColor: bgColor,
          paddingTop: insets.top,
          paddingBottom: insets.bottom,
          paddingLeft: insets.left,
          paddingRight: insets.right,
        },
      ]}
    >
      <View style={[styles.screen, style]}>
        {top}
        {content}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
  back: { paddingVertical: 10, zIndex: 1000, alignSelf: 'flex-start' },
});
