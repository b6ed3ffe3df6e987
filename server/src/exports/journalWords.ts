import { trackingKindOf } from '@kelvo/database/kinds';
import { germanMessages, type Messages } from '@kelvo/translations';
import { english } from '@kelvo/translations/en';

import { type Language } from '../http/language';
import { type Entry } from '../tracking';

const idsOfTags = new Map<string, string[]>();
for (const [id, text] of Object.entries(english)) {
  if (id.startsWith('addtracking.')) {
    idsOfTags.set(text, [...(idsOfTags.get(text) ?? []), id]);
  }
}
/** Entries store the app's tags as English texts. Some types share one that differs in German, so the message id depends on the type. */
function tagId(tag: string, trackingType: string): string {
  const group = trackingKindOf(trackingType)?.answers?.[0].split('.')[1] ?? trackingType;
  const ids = idsOfTags.get(tag) ?? [];
  return ids.find((id) => group.startsWith(id.split('.')[1] ?? '')) ?? ids[0] ?? ''; // "stressLong" has the tags of "stress"
}

/** Functions that translate the parts of a journal entry into the user's language. */
export function journalWords(language: Language) {
  const messages: Messages = language === 'de' ? germanMessages : english;
  return {
    /** The name of a type of entry. Falls back to the type itself, because newer apps may record types that this server doesn't know. */
    nameOf: (type: string): string => messages[trackingKindOf(type)?.label ?? ''] ?? type,
    /** The label of the slider's position; empty when the type has no such labels. */
    answerOf({ trackingType, value }: Entry): string {
      const answers = trackingKindOf(trackingType)?.answers ?? [];
      const position = typeof value === 'number' ? Math.round((value / 100) * (answers.length - 1)) : -1;
      return messages[answers[position] ?? ''] ?? '';
    },
    /** Translates a unit, such as "Tablet(s)" to "Tablette(n)". */
    unitOf: (unit: string): string => messages[`addtracking.medicationUnit.${unit.replace('(s)', '').toLowerCase()}`] ?? unit,
    /** The translated tags. Tags that the user has created stay as they are. */
    tagsOf: ({ trackingType, tags }: Entry): string[] =>
      (typeof tags === 'string' ? tags : '')
        .split('|')
        .filter(Boolean)
        .map((tag) => messages[tagId(tag, trackingType)] ?? tag),
  };
}
