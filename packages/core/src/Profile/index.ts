export { getPasswordRequirements, type PasswordRequirement } from './model/passwordRequirements';
export { profileBelongings } from './profileBelongings';
