import { type Context, Hono } from 'hono';

import { articleCard } from '../articles';
import { type ServerContext } from '../context';
import { bodyOf, textIn } from '../http/body';
import { date, day, listField, orNull, parseRecord, recordField, wholeNumber } from '../http/fields';
import { languageOf } from '../http/language';
import { pageOf } from '../http/paging';
import { readerOf } from '../http/reader';
import { Refusal } from '../http/refusal';
import { entryQuestionnaireCompletedOn } from '../questionnaires';
import { goalRecords, moduleRecords, programmeRecords, recommendedFor } from './content';
import { courseGroupsFor } from './courses';
import { markMilestoneSeen, milestonesFor } from './milestones';
import { recordsFor, stateOf } from './records';
import { studyQuestionnaires } from './studyQuestionnaires';
import { saveSymptomCheck, symptomChecksOf, type TickedSymptom } from './symptomCheck';
import { dueQuestionnaire } from './dueQuestionnaire';
import { toolkitFor } from './toolkit';
import { nextStep } from './nextStep';
import { noteFullApp, notesOf, unlockedWeeks, wayOf, WEEKS } from './way';

export { hasCourses, stageOf } from './stages';
export { seed } from './demoProgress';
export { hasLeftControlGroup, isInControlGroup, studyOpeningDays } from './studyQuestionnaires';
export { programmeTitle } from './content';
export { questionnaireOpeningDay } from './dueQuestionnaire';
export { reportedSymptoms } from './symptomCheck';
export { lastWelcomedWeek } from './milestones';
export {
  adjustedProgrammeStart,
  fullAppSince,
  programmeStart,
  unlockedWeeks,
  unreadArticles,
  updatePause,
  type Way,
  wayOf,
  WEEKS,
} from './way';

/** Each account has exactly one programme, that of the user's disease. The routes therefore ignore the programme's id in the URL. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();
  const ofUser = (c: Context) => {
    const account = context.account(c);
    noteFullApp(context, account);
    return { account, reader: readerOf(c), way: wayOf(context, account) };
  };

  const lists = { '': programmeRecords, 'modules/': moduleRecords, 'goal-templates/': goalRecords };
  for (const [name, records] of Object.entries(lists)) {
    app.get(`/v2/programmes/${name}`, (c) => {
      context.account(c);
      return c.json(pageOf<object>(c, records(readerOf(c))));
    });
  }

  app.get('/v3/programmes/module-phases/', (c) => {
    const { account, reader, way } = ofUser(c);
    return c.json(pageOf(c, recordsFor(context, account, reader).weeks(way)));
  });
  app.get('/v3/programmes/module-phase/:id/', (c) => {
    const { account, reader, way } = ofUser(c);
    const phase = [dueQuestionnaire(context, account, way), ...unlockedWeeks(way).flat()].find(
      (one) => String(one?.id) === c.req.param('id'),
    );
    if (!phase) {
      throw new Refusal(404, { detail: 'This phase is not open.' });
    }
    return c.json(recordsFor(context, account, reader).phase(phase));
  });
  for (const version of ['v2', 'v3']) {
    app.get(`/${version}/programmes/:programme/state/`, (c) => c.json(stateOf(ofUser(c).way)));
  }
  app.get('/v2/programmes/:programme/suggested-article/', (c) => {
    const { account, reader, way } = ofUser(c);
    const next = nextStep(context, account, way);
    if (next) {
      return c.json(articleCard(context, account, next, reader));
    }
    return way.week === WEEKS ? c.json({ program_status: 'completed' }) : c.json({ detail: 'All that is open has been read.' }, 404);
  });
  app.get('/v2/programmes/:programme/terminator-status/', (c) => {
    const answered = entryQuestionnaireCompletedOn(context, context.account(c));
    return c.json({ t0Completed: answered !== undefined, displayT0Date: answered ?? null });
  });
  app.get('/v3/programmes/modules-toolkit/', (c) => {
    const { account, reader } = ofUser(c);
    return c.json(toolkitFor(context, account, reader));
  });

  app.get('/v3/programmes/user-modal/', (c) => c.json(milestonesFor(context, context.account(c))));
  app.post('/v3/programmes/user-modal/', async (c) => {
    const account = context.account(c);
    markMilestoneSeen(context, account, textIn(await bodyOf(c), 'modal_title'));
    return c.json({});
  });

  /** For testers: moves the beginning of the first week to another day. */
  app.patch('/programmes/:programme/start/', async (c) => {
    const account = context.account(c);
    const { created } = parseRecord<{ created: string }>(await bodyOf(c), { required: { created: date }, optional: {} });
    Object.assign(notesOf(context, account), { start: created, rested: 0, restingSince: undefined });
    return c.body(null, 204);
  });

  app.get('/v3/programmes/course-groups', (c) => {
    const { account, reader } = ofUser(c);
    return c.json(pageOf(c, courseGroupsFor(context, account, reader)));
  });
  app.get('/v3/programmes/courses/', (c) => {
    const { account, reader } = ofUser(c);
    const { course_group_id: group, course_id: course } = c.req.query();
    const courses = courseGroupsFor(context, account, reader)
      .filter(({ id }) => group === undefined || String(id) === group)
      .flatMap((one) => one.courses)
      .filter(({ id }) => course === undefined || String(id) === course);
    return c.json(pageOf(c, courses));
  });

  const symptom = recordField({ required: { id: wholeNumber, started: orNull(day) }, optional: {} });
  app.post('/v2/programmes/:programme/symptom-checker/', async (c) => {
    const account = context.account(c);
    const { symptoms } = parseRecord<{ symptoms: TickedSymptom[] }>(await bodyOf(c), {
      required: { symptoms: listField(symptom) },
      optional: {},
    });
    saveSymptomCheck(context, account, symptoms);
    return c.json({ symptoms: symptoms.map(({ id, started }) => ({ id, started })) });
  });
  /** Unlike in all other responses, `progress` is a string here. */
  app.get('/v3/programmes/symptoms/recommendations/', (c) => {
    const { account, reader } = ofUser(c);
    const cards = recommendedFor(symptomChecksOf(context, account).symptoms).map((article) =>
      articleCard(context, account, article, reader),
    );
    return c.json(cards.map((card) => ({ article: { ...card, progress: card.progress.toFixed(2) } })));
  });

  app.get('/v3/programmes/:programme/questionnaires-article/', (c) =>
    c.json(studyQuestionnaires(context, context.account(c), languageOf(c))),
  );
  return app;
}
