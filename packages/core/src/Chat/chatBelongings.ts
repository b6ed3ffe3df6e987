import { type Belongings } from '../Effects';

/** Messages can be deleted when another user signs in: the chat service stores them all. */
export const chatBelongings = { records: { ChatMessage: false } } satisfies Belongings;
