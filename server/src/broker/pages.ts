/*
 * Builds the two pages that a played insurer shows during a sign-in: the choice of a person and
 * the question for consent. Both put their content into the same frame and take their links
 * ready-made from the caller, so the pages keep no state and know nothing of tokens.
 */
import { type Context } from 'hono';
import { html } from 'hono/html';

import { languageOf } from '../http/language';
import { page } from '../http/page';
import { insured } from './insured';
import { type Insurer } from './insurers';

const texts = {
  de: {
    title: 'Anmeldung mit der Gesundheits-ID',
    played: 'Diese Krankenkasse ist nur gespielt. Als wer möchtest du dich anmelden?',
    question: 'Kelvo möchte deine Versichertennummer erfahren.',
    approve: 'Zustimmen',
    refuse: 'Ablehnen',
    over: 'Diese Anmeldung ist abgelaufen. Geh zurück zu Kelvo und beginne neu.',
  },
  en: {
    title: 'Sign in with your health ID',
    played: 'This insurer is only played. Who would you like to be?',
    question: 'Kelvo would like to know your insurance number.',
    approve: 'Approve',
    refuse: 'Refuse',
    over: 'This sign-in has expired. Go back to Kelvo and start again.',
  },
};
/**
 * Also used without a frame: `over` is shown when the request can't be read and no insurer is
 * known.
 */
export const textsFor = (c: Context) => texts[languageOf(c)];

/**
 * `content` has to come from `html`, which escapes plain strings but inserts its own results as
 * they are.
 */
const frame = (c: Context, { organizationName }: Insurer, content: ReturnType<typeof html>) =>
  page(
    c,
    html`<h1>${organizationName}</h1>
      <main>
        <h2>${textsFor(c).title}</h2>
        ${content}
      </main>`,
    organizationName,
  );

/** `linkFor` returns the URL that continues this sign-in as the person with this number. */
export const peoplePage = (c: Context, insurer: Insurer, linkFor: (number: string) => string) =>
  frame(
    c,
    insurer,
    html`<p>${textsFor(c).played}</p>
      <nav>${insured.map(({ name, number }) => html`<a href="${linkFor(number)}">${name} · ${number}</a>`)}</nav>`,
  );

/**
 * Approving comes first and refusing second, an order that the broker's tests depend on.
 */
export const consentPage = (c: Context, insurer: Insurer, name: string, answers: { approve: string; refuse: string }) =>
  frame(
    c,
    insurer,
    html`<p>${name}</p>
      <p>${textsFor(c).question}</p>
      <nav><a href="${answers.approve}">${textsFor(c).approve}</a><a href="${answers.refuse}">${textsFor(c).refuse}</a></nav>`,
  );
