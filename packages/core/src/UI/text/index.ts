export { ScreenReaderText } from './ScreenReaderText';
export { Text, type TextType, type ThemedTextProps } from './Text';
