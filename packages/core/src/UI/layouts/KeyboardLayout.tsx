import { type ReactNode, type Ref } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';

import { TemplateButton } from '../buttons';
import { layoutStyles } from '../forms/layoutStyles';
import { useKeyboardHeight } from './useKeyboardHeight';

export interface KeyboardLayoutProps {
  children?: ReactNode;
  /** The continue button is shown only if this prop and the next three are all given. */
  continueBtnTitle?: string;
  onContinueBtnPress?: () => void;
  continueBtnTestID?: string;
  continueBtnAccessibilityLabel?: string;
  isContinueBtnDisabled?: boolean;
  isLoading?: boolean;
  keyboardVerticalOffset?: number;
  renderContinueBtn?: () => ReactNode;
  renderExtraBottom?: () => ReactNode;
  scrollViewRef?: Ref<ScrollView>;
}

/** The body of a form screen: the form scrolls, its buttons stay in view above the keyboard. */
export function KeyboardLayout({
  children,
  continueBtnTitle,
  onContinueBtnPress,
  continueBtnTestID,
  continueBtnAccessibilityLabel,
  isContinueBtnDisabled = false,
  isLoading = false,
  keyboardVerticalOffset = 100,
  renderContinueBtn,
  renderExtraBottom,
  scrollViewRef,
}: KeyboardLayoutProps) {
  const keyboardHeight = useKeyboardHeight();
  const hasStandardButton =
    continueBtnTitle && onContinueBtnPress && continueBtnTestID && continueBtnAccessibilityLabel && !renderContinueBtn;
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={[styles.screen, { paddingBottom: keyboardHeight }]}
    >
      <ScrollView
        ref={scrollViewRef}
        keyboardShouldPersistTaps="handled"
        style={styles.form}
        contentContainerStyle={layoutStyles.globalPadding}
      >
        {children}
      </ScrollView>
      {hasStandardButton && (
        <View style={styles.bottom}>
          <TemplateButton
            title={continueBtnTitle}
            onPress={onContinueBtnPress}
            testID={continueBtnTestID}
            accessibilityLabel={continueBtnAccessibilityLabel}
            disabled={isLoading || isContinueBtnDisabled}
            loading={isLoading}
          />
        </View>
      )}
      {renderContinueBtn && <View style={styles.bottom}>{renderContinueBtn()}</View>}
      {renderExtraBottom && <View style={styles.bottom}>{renderExtraBottom()}</View>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { flex: 1 },
  bottom: { marginHorizontal: layoutStyles.globalPadding.paddingHorizontal, marginBottom: layoutStyles.globalPadding.paddingVertical },
});
