export { getPasswordRequirements, type PasswordRequirement } from './model/passwordRequirements';
