/** Apart from the other fields: it brings the numbers of all countries along. */
export { PhoneNumberInput, type PhoneInputHandle, type PhoneNumberInputProps } from './PhoneNumberInput';
