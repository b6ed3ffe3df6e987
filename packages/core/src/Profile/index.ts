export { TextInputScreen, type TextInputScreenProps } from './components/TextInputScreen';
export { showImagePickerOptions } from './showImagePickerOptions';
export { getPasswordRequirements, type PasswordRequirement } from './model/passwordRequirements';
