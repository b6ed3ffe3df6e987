import { later, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { noteRest, stageOf } from '../programmes';
import { type Answer, answersOnTheWay } from './answers';
import { type Questions } from './model';
import { judge, type Result, type Stage } from './results';

interface Check {
  day: string;
  result: Result;
  /** What held until then: a second check on this day begins there. */
  before: { stage?: Stage; result?: Result };
}

/** Days until the next check. */
const INTERVALS = { flare_up: 7, post_flare_up: 14, none: 28 };
/** After these the user was sent to a doctor: whether it has calmed down must not wait for weeks. */
const SOON = 7;
const isActive = (result: Result) => result === 'DM1' || result === 'DM2';

const checksOf = (context: ServerContext, account: Account) => context.personal<{ last?: Check }>(account, 'diseaseMonitoring', () => ({}));

/** So many days before the user's today. */
export const dayBeforeFor = (context: ServerContext, account: Account) => (days: number) => later(todayOf(context, account), -days);

export const lastCheck = (context: ServerContext, account: Account): Check | undefined => checksOf(context, account).last;

/** The day of the next check, which may have passed. Who was never checked begins when he likes. */
export function plannedCheck(context: ServerContext, account: Account): string | undefined {
  const { last } = checksOf(context, account);
  return last && later(last.day, isActive(last.result) ? SOON : INTERVALS[stageOf(account) ?? 'none']);
}

/** A day that the user missed is made up for today. */
export function dueOn(context: ServerContext, account: Account): string | undefined {
  const planned = plannedCheck(context, account);
  const today = todayOf(context, account);
  return planned && planned < today ? today : planned;
}

function moveTo(stage: Stage | undefined, { metadata }: Account): void {
  const others = metadata.groups.filter((name) => name !== 'flare_up' && name !== 'post_flare_up');
  metadata.groups = stage ? [...others, stage] : others;
}

export function check(context: ServerContext, account: Account, questions: Questions, given: readonly Answer[]): Result {
  const checks = checksOf(context, account);
  const day = todayOf(context, account);
  const before = checks.last?.day === day ? checks.last.before : { stage: stageOf(account), result: checks.last?.result };
  const answers = answersOnTheWay(questions, given, dayBeforeFor(context, account));
  const { result, stage } = judge(questions, answers, before.stage, before.result);
  checks.last = { day, result, before };
  moveTo(stage, account);
  noteRest(context, account);
  return result;
}

/** As if the check that brought him to his stage had been three days ago. */
export function checkForDemo(context: ServerContext, account: Account): void {
  const stage = stageOf(account);
  if (stage) {
    const day = dayBeforeFor(context, account)(3);
    checksOf(context, account).last = { day, result: stage === 'flare_up' ? 'DM5' : 'DM7', before: {} };
  }
}
