/** Not part of UI/forms, because it loads the phone number rules of all countries. */
export { PhoneNumberInput, type PhoneInputHandle, type PhoneNumberInputProps } from './PhoneNumberInput';
