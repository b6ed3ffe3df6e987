import { type Account } from '../accounts/accountTypes';
import { articleCard, progressOf } from '../articles';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { entryQuestionnaireCompletedOn, unfinishedQuestionnaires } from '../questionnaires';
import { dueQuestionnaire } from './dueQuestionnaire';
import { moduleId, modulesOf, type Phase } from './programmes';
import { modules, phases } from './tables/phases';
import { unlockedWeeks, type Way } from './way';

const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Creates the API's records of phases and weeks for one user, with their progress and in their language. */
export function recordsFor(context: ServerContext, account: Account, reader: Reader) {
  const { language } = reader;
  const hasBegun = entryQuestionnaireCompletedOn(context, account) !== undefined || unfinishedQuestionnaires(context, account).length > 0;
  const progress = (parts: readonly Phase[]) =>
    mean(parts.flatMap(({ articles }) => articles.map(({ id }) => progressOf(context, account, id))));

  function phaseSummary(phase: Phase) {
    const seconds = phase.articles.reduce((sum, article) => sum + articleCard(context, account, article, reader).duration, 0);
    const minutes = Math.max(2, Math.round(seconds / 60));
    return {
      id: phase.id,
      module_title: modules[phase.module][language],
      title: phases[phase.name][language],
      subtitle: `${minutes} ${language === 'de' ? 'Minuten' : 'minutes'}`,
      module_progress: progress([phase]),
      // The app hides terminators until the preparation is read. A user who has already begun the questionnaire must find it to continue.
      module_terminator: phase.module === 'entry' && !hasBegun,
    };
  }

  return {
    /** A phase with its articles. */
    phase: (phase: Phase) => ({
      ...phaseSummary(phase),
      articles: phase.articles.map((article) => ({
        ...articleCard(context, account, article, reader),
        isImportant: phase.module === 'entry',
      })),
    }),
    /** The preparation and all twelve weeks; a week that is still locked has no phases. */
    weeks(way: Way) {
      const open = unlockedWeeks(way).length;
      const due = dueQuestionnaire(context, account, way);
      return way.programme.weeks.map((phases, number) => {
        const id = way.programme.id * 100 + number;
        const parts = due && number === open - 1 ? [due, ...phases] : phases;
        return number < open
          ? { id, modules_phases: parts.map(phaseSummary), week_progress: progress(parts), available_modules: modulesOf(parts).length }
          : { id, week_progress: 0, available_modules: 0 };
      });
    },
  };
}

/** The past weeks and the current one. `started` is the time of the week's first finished article, and missing before that. */
export function stateOf(way: Way) {
  const weeks = unlockedWeeks(way).map((parts) => {
    const finished = parts.flatMap(({ articles }) => articles.flatMap(({ id }) => way.finished.get(id) ?? []));
    const [started] = finished.toSorted();
    return {
      ...(started && { started }),
      modulePhases: parts.map(({ id }) => id),
      modules: modulesOf(parts).map((name) => moduleId(way.programme, name)),
    };
  });
  return { past: weeks.slice(0, -1), current: weeks.at(-1), hiddenArticles: [] };
}
