export interface MessageDescriptor {
  id: string;
  defaultMessage: string;
}

/** Turns a descriptor into the text of the current language. */
export type FormatMessage = (message: MessageDescriptor) => string;
