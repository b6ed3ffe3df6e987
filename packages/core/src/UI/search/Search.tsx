import { getTheme } from '@kelvo/theme';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type TextInput as PlatformTextInput, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../buttons';
import { TextInput, type FormTextInputProps } from '../forms';
import { Icon, type IconName } from '../icons';
import { Loading } from '../loading';

interface IconOptions {
  name?: IconName;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export interface SearchHandle {
  focus: () => void;
  blur: () => void;
  clearText: () => void;
}

/** All other props are passed to the text field. */
export interface SearchProps extends Omit<FormTextInputProps, 'ref' | 'style'> {
  ref?: Ref<SearchHandle>;
  noIcon?: boolean;
  icon?: IconOptions;
  /** Shows a button that empties the field. */
  clearIcon?: boolean | IconOptions;
  onClear?: () => void;
  showLoadingIcon?: boolean;
  lightTheme?: boolean;
  round?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: FormTextInputProps['style'];
  containerRef?: Ref<View>;
  textInputRef?: Ref<PlatformTextInput>;
}

const ICON = 16;

/** The app's search field, for example for foods, doctors and health insurers. */
export function Search({
  ref,
  noIcon = false,
  icon,
  clearIcon,
  onClear,
  showLoadingIcon = false,
  lightTheme = false,
  round = false,
  containerStyle,
  inputStyle,
  containerRef,
  textInputRef,
  placeholder,
  ...field
}: SearchProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { width } = useWindowDimensions();
  const input = useRef<PlatformTextInput>(null);
  useImperativeHandle(textInputRef, () => input.current as PlatformTextInput);
  const clearText = () => {
    input.current?.clear();
    field.onChangeText?.('');
    onClear?.();
  };
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), blur: () => input.current?.blur(), clearText }));

  const muted = lightTheme ? colors.grey : colors.mediumGrey;
  const clear: IconOptions = typeof clearIcon === 'object' ? clearIcon : {};
  const marksAtEnd = Number(Boolean(clearIcon)) + Number(showLoadingIcon);
  return (
    <View ref={containerRef} style={[styles.container, { backgroundColor: lightTheme ? colors.white : colors.dusk }, containerStyle]}>
      <TextInput
        accessibilityLabel={placeholder}
        placeholderTextColor={muted}
        autoCorrect={false}
        returnKeyType="search"
        {...field}
        ref={input}
        placeholder={placeholder}
        style={[
          styles.field,
          {
            fontSize: Math.round((14 * width) / 375),
            color: lightTheme ? colors.darkGrey : colors.white,
            backgroundColor: lightTheme ? colors.ultraLightGrey : colors.deepBlue,
            borderRadius: round ? 20 : 3,
            paddingLeft: noIcon ? 9 : 40,
            paddingRight: [10, 36, 60][marksAtEnd],
          },
          inputStyle,
        ]}
      />
      {!noIcon && (
        <View style={[styles.icon, icon?.style]}>
          <Icon name={icon?.name ?? 'search'} size={ICON} color={icon?.color ?? muted} />
        </View>
      )}
      {showLoadingIcon && (
        <View style={[styles.atEnd, { right: clearIcon ? 48 : 24 }]}>
          <Loading size="small" color={colors.primary} />
        </View>
      )}
      {clearIcon && field.value !== '' && (
        <Button
          accessibilityLabel={formatMessage({ id: '_common.clearText' })}
          onPress={clearText}
          style={[styles.atEnd, styles.clear, clear.style]}
        >
          <Icon name={clear.name ?? 'close'} size={ICON} color={clear.color ?? muted} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { padding: 8, justifyContent: 'center' },
  field: { height: 40, marginBottom: 0, borderWidth: 0, paddingVertical: 0 },
  icon: { position: 'absolute', left: 24, pointerEvents: 'none' },
  atEnd: { position: 'absolute' },
  clear: { right: 8, width: 44, height: 40 },
});
