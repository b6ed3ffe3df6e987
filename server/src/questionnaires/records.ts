import { type Language } from '../http/language';
import { isRequired, pickText, type Question, type Questionnaire, type Words } from './model';
import { questionsOf } from './questionnaires';

/** The fields that only some types of questions have. */
function particulars(question: Question, said: (words: Words) => string) {
  switch (question.type) {
    case 'info':
      return {};
    case 'char':
    case 'text':
    case 'date':
      return question.placeholder && { placeholder: said(question.placeholder) };
    case 'integer':
      return { minimum: 0, maximum: question.maximum };
    case 'scale':
      return { minimum: 0, maximum: 10, placeholder: question.ends.map(said).join('||') };
    case 'single_choice':
    case 'multiple_choice':
      return {
        choices: question.choices.map(({ id, label }) => ({ id, label: said(label) })),
        choice_names: Object.fromEntries(question.choices.flatMap(({ id, names }) => (names ? [[id, names]] : []))),
        other_option: question.other ?? null,
        none_of_above_option: question.none ?? null,
      };
  }
}

/** The questionnaire in the format that the app expects. */
export function questionnaireRecord(questionnaire: Questionnaire, language: Language) {
  const said = (words: Words) => pickText(words, language);
  const blockOf = (slug: string) => questionnaire.blocks.find(({ questions }) => Object.hasOwn(questions, slug));
  const questions = questionsOf(questionnaire).map(([slug, question], index, all) => {
    const record = {
      slug,
      type: question.type,
      block: blockOf(slug)?.id,
      next: all[index + 1]?.[0] ?? null,
      required: isRequired(question),
      is_important: question.isImportant ?? false,
      question: said(question.text),
      ...(question.hint && { explanation: said(question.hint) }),
      choices: [],
      other_option: null,
      none_of_above_option: null,
      expressions: (question.rules ?? []).map((rule) => ({
        ...rule.when,
        outcome: 'goTo' in rule ? { type: 'GO_TO', question: rule.goTo } : { type: 'SHOW_DISCLAIMER', text: said(rule.note) },
      })),
      ...particulars(question, said),
    };
    return [slug, record] as const;
  });
  return {
    slug: questionnaire.slug,
    name: said(questionnaire.name),
    explanation: said(questionnaire.explanation),
    intro: said(questionnaire.intro),
    head: questions[0]?.[0],
    questions: Object.fromEntries(questions),
  };
}

export const blockRecords = ({ blocks }: Questionnaire, language: Language) =>
  blocks.map(({ id, name, title, explanation, minutes }, order) => ({
    id,
    name,
    section_name: pickText(title, language),
    explanation: pickText(explanation, language),
    order,
    time_estimate: minutes,
  }));
