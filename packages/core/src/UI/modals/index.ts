export { ActionModal, type ActionModalProps } from './ActionModal';
export { Backdrop } from './Backdrop';
export { DeleteModal, type DeleteModalProps } from './DeleteModal';
export { FullScreen, type FullScreenProps } from './FullScreen';
export { InformationModal, type InformationModalButton, type InformationModalProps } from './InformationModal';
export { Layer, type LayerProps } from './Layer';
export { ModalCard, type ModalCardProps } from './ModalCard';
export { Sheet, type SheetProps } from './Sheet';
