import { later, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { stageOf, updatePause } from '../programmes';
import { type Answer, parseAnswers } from './answers';
import { type Questions } from './model';
import { judge, type Result, type Stage } from './results';

interface Check {
  day: string;
  result: Result;
  /** The stage and the result before this day. A second check on the same day starts from them, too, so that it replaces the first. */
  before: { stage?: Stage; result?: Result };
}

/** Days until the next check. */
const INTERVALS = { flare_up: 7, post_flare_up: 14, none: 28 };
/** Days until the next check after an active result. The user was sent to a doctor then, so the next check must not wait for weeks. */
const SOON = 7;
const isActive = (result: Result) => result === 'DM1' || result === 'DM2';

const checksOf = (context: ServerContext, account: Account) => context.personal<{ last?: Check }>(account, 'diseaseMonitoring', () => ({}));

/** The returned function gives the day that lies `days` days before today in the user's time zone. */
export const dayBeforeFor = (context: ServerContext, account: Account) => (days: number) => later(todayOf(context, account), -days);

export const lastCheck = (context: ServerContext, account: Account): Check | undefined => checksOf(context, account).last;

/** The day of the next check, which may be in the past. Undefined before the first check, which the user can do at any time. */
export function plannedCheck(context: ServerContext, account: Account): string | undefined {
  const { last } = checksOf(context, account);
  return last && later(last.day, isActive(last.result) ? SOON : INTERVALS[stageOf(account) ?? 'none']);
}

/** The day of the next check; today when the user has missed it. */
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
  const answers = parseAnswers(questions, given, dayBeforeFor(context, account));
  const { result, stage } = judge(questions, answers, before.stage, before.result);
  checks.last = { day, result, before };
  moveTo(stage, account);
  updatePause(context, account);
  return result;
}

/** For demo accounts in or after a flare-up: stores the check that led to this stage as if it had taken place three days ago. */
export function checkForDemo(context: ServerContext, account: Account): void {
  const stage = stageOf(account);
  if (stage) {
    const day = dayBeforeFor(context, account)(3);
    checksOf(context, account).last = { day, result: stage === 'flare_up' ? 'DM5' : 'DM7', before: {} };
  }
}
