import { type Belongings } from '../Effects';

/** The chat service has every message. */
export const chatBelongings = { records: { ChatMessage: false } } satisfies Belongings;
