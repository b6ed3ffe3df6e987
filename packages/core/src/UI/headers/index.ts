export { BackButton } from './BackButton';
export {
  BACK_BUTTON_CONFIG,
  BackArrow,
  CloseButton,
  CUSTOM_TITLE_BACK_BUTTON_CONFIG,
  DEFAULT_STACK_CONFIG,
  fixedCard,
  HIDDEN_NAV_BAR_CONFIG,
  movingCard,
  movingModal,
  movingTransparentModal,
} from './headerPresets';
export { TopBar } from './TopBar';
