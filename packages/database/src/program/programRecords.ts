import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText, no, zero } from '../properties';
import { recordClass, type PlainValues } from '../recordClass';

export class Program extends recordClass(
  {
    name: 'Program',
    primaryKey: 'id',
    properties: {
      id: 'integer',
      disease: 'text',
      featuredImage: emptyText,
      duration: emptyText,
      icon: emptyText,
      image: emptyText,
      intro: emptyText,
      title: emptyText,
      video: emptyText,
      videoCaptions: emptyText,
      symptoms: 'list<Symptom>',
      videoDuration: zero,
      online: no,
    },
  },
  () => ({ online: false }),
) {}

export class Symptom extends recordClass({
  name: 'Symptom',
  primaryKey: 'id',
  properties: { id: 'integer', name: emptyText, suggestedArticle: 'integer?' },
}) {}

/** A symptom that the user reported in the symptom checker. Each report adds a record. */
export class SavedSymptom extends recordClass({
  name: 'SavedSymptom',
  properties: { id: 'integer', programId: 'integer', started: 'text?' },
}) {}

export class Module extends recordClass(
  {
    name: 'Module',
    primaryKey: 'id',
    properties: {
      id: 'integer',
      title: emptyText,
      online: no,
      terminator: no,
      phases: 'list<Phase>',
      toolkit: 'list<Tool>',
      slug: emptyText,
    },
  },
  () => ({ online: false }),
) {}

export class Phase extends recordClass(
  {
    name: 'Phase',
    primaryKey: 'id',
    properties: { id: 'integer', title: 'text', subtitle: emptyText, articles: 'list<integer?>', terminator: no, online: no },
  },
  () => ({ articles: [], terminator: false, online: false }),
) {}

const toolSchema = {
  name: 'Tool',
  primaryKey: 'id',
  properties: { id: 'text', type: 'text', article: 'integer', questionnaire: 'text?' },
} as const;

/** The server sends a module's tools without ids, so they get new ids each time they are stored. */
export class Tool extends recordClass(toolSchema) {
  constructor(values: Partial<PlainValues<typeof toolSchema>>) {
    super({ ...values, id: uuid1() });
  }
}

export const GoalSchema = {
  name: 'Goal',
  primaryKey: 'id',
  properties: { id: 'integer', text: emptyText, category: emptyText, modules: 'list<integer?>' },
} as const satisfies ObjectSchema;
