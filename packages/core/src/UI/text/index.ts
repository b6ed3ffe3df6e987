export { Heard } from './Heard';
export { Text, type TextType, type ThemedTextProps } from './Text';
