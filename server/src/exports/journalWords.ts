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
/** Entries hold the tags of the app by their English text, which some types share and word differently in German. */
function tagId(tag: string, trackingType: string): string {
  const group = trackingKindOf(trackingType)?.answers?.[0].split('.')[1] ?? trackingType;
  const ids = idsOfTags.get(tag) ?? [];
  return ids.find((id) => group.startsWith(id.split('.')[1] ?? '')) ?? ids[0] ?? ''; // "stressLong" has the tags of "stress"
}

/** How the journal reads in the user's language. */
export function journalWords(language: Language) {
  const messages: Messages = language === 'de' ? germanMessages : english;
  return {
    /** Newer apps may record what this server has no name for. */
    nameOf: (type: string): string => messages[trackingKindOf(type)?.label ?? ''] ?? type,
    /** What the slider said. */
    answerOf({ trackingType, value }: Entry): string {
      const answers = trackingKindOf(trackingType)?.answers ?? [];
      const position = typeof value === 'number' ? Math.round((value / 100) * (answers.length - 1)) : -1;
      return messages[answers[position] ?? ''] ?? '';
    },
    /** The server has "Tablet(s)" where the app says "Tablette(n)". */
    unitOf: (unit: string): string => messages[`addtracking.medicationUnit.${unit.replace('(s)', '').toLowerCase()}`] ?? unit,
    /** The user's own tags stay as they are. */
    tagsOf: ({ trackingType, tags }: Entry): string[] =>
      (typeof tags === 'string' ? tags : '')
        .split('|')
        .filter(Boolean)
        .map((tag) => messages[tagId(tag, trackingType)] ?? tag),
  };
}
