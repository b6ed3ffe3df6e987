/*
 * Holds the German and English wording for the account routes and picks one of the two for each
 * request. Handlers take a whole table from textsFor and put single entries into their JSON
 * errors, while mailFor takes one pair of subject and text and adds the language, ready to be
 * spread into context.send. The wording has no placeholders: a code travels beside the text as a
 * field of its own, so the texts stay constant and nothing is formatted here.
 */
import { type Context } from 'hono';

import { type Language, languageOf } from '../../http/language';

/**
 * The German table also defines the type that the English one must match. The keys codeWrong,
 * codeExpired and noAttemptsLeft equal the results of tryCode, so renaming one side means renaming
 * the other. Limits are written out as words and must follow the constants elsewhere: 3 hours is
 * the 180 minutes of SIGN_UP_CODE, 15 minutes is the default of newCode, a quarter of an hour is
 * the window in which attempts are counted, and 12 characters of three kinds is what
 * isStrongPassword demands. registrationOver serves several refusals, among them an unknown token,
 * an unconfirmed sign-up and an address taken in the meantime.
 */
const de = {
  nicknameMissing: 'Bitte gib deinen Namen ein.',
  emailInvalid: 'Bitte gib eine gültige E-Mail-Adresse ein.',
  emailMissing: 'Bitte gib im Profil zuerst deine E-Mail-Adresse an und bestätige sie.',
  passwordWeak: 'Das Passwort braucht mindestens 12 Zeichen und drei Arten von Zeichen.',
  codeWrong: 'Der Code ist falsch.',
  codeExpired: 'Der Code ist abgelaufen. Bitte fordere einen neuen an.',
  noAttemptsLeft: 'Der Code wurde zu oft falsch eingegeben. Bitte fordere einen neuen an.',
  registrationOver: 'Diese Registrierung ist abgelaufen. Bitte beginne neu.',
  loginWrong: 'E-Mail-Adresse oder Passwort ist falsch.',
  passwordTooOften: 'Das Passwort war zu oft falsch. Bitte versuche es in einer Viertelstunde erneut.',
  loginOver: 'Die Anmeldung hat zu lange gedauert. Bitte versuche es erneut.',
  deviceUnknown: 'Dieses Gerät ist nicht mehr mit dem Account verknüpft.',
  deviceKeyInvalid: 'Der Schlüssel des Geräts ist ungültig.',
  healthIdOver: 'Die Anmeldung mit der Gesundheits-ID ist abgelaufen. Bitte versuche es erneut.',
  healthIdUnknown: 'Mit dieser Gesundheits-ID ist kein Account verknüpft.',
  healthIdTaken: 'Diese Gesundheits-ID ist schon mit einem anderen Account verknüpft.',
  resetOver:
    'Das Zurücksetzen hat zu lange gedauert, am Wiederherstellungscode liegt es nicht. Geh bitte zurück und fordere einen neuen Code per E-Mail an.',
  recoveryCodeWrong: 'Der Wiederherstellungscode ist ungültig.',
  phoneInvalid: 'Bitte gib eine gültige Mobilfunknummer ein.',
  messagesTooOften: 'Du hast schon mehrere Nachrichten erhalten. Bitte warte eine Viertelstunde.',
  currentPasswordWrong: 'Das aktuelle Passwort ist falsch.',
  emailConfirmed: 'Deine neue E-Mail-Adresse ist bestätigt. Du kannst zur App zurückkehren.',
  emailLinkOver: 'Dieser Link ist abgelaufen oder wurde schon ersetzt. Du kannst in der App einen neuen anfordern.',
  mails: {
    registration: {
      subject: 'Dein Verifizierungscode',
      text: 'Willkommen bei Kelvo! Mit diesem Code bestätigst du deine E-Mail-Adresse. Er gilt 3 Stunden.',
    },
    taken: {
      subject: 'Du hast schon einen Account',
      text: 'Jemand wollte mit dieser Adresse einen neuen Account anlegen. Es gibt hier schon einen: Melde dich einfach an. Dein Passwort kannst du in der App zurücksetzen. Warst du es nicht, musst du nichts tun.',
    },
    reset: { subject: 'Passwort zurücksetzen', text: 'Mit diesem Code setzt du dein Passwort zurück. Er gilt 15 Minuten.' },
    password: { subject: 'Passwort ändern', text: 'Mit diesem Code bestätigst du dein neues Passwort. Er gilt 15 Minuten.' },
    email: { subject: 'Neue E-Mail-Adresse bestätigen', text: 'Mit diesem Link bestätigst du deine neue Adresse. Er gilt einen Tag.' },
    phone: { subject: 'SMS', text: 'Dein Kelvo-Code. Er gilt 15 Minuten.' },
  },
};

/**
 * Typed as the German table, so a missing, additional or misspelt key fails to compile, also
 * inside mails. The values are plain strings to the compiler, so it can't notice when the two
 * languages state different limits: whoever changes a duration in one table has to change it in
 * the other as well.
 */
const en: typeof de = {
  nicknameMissing: 'Please enter your name.',
  emailInvalid: 'Please enter a valid email address.',
  emailMissing: 'Please enter and confirm your email address in the profile first.',
  passwordWeak: 'The password needs at least 12 characters of three different kinds.',
  codeWrong: 'The code is wrong.',
  codeExpired: 'The code has expired. Please request a new one.',
  noAttemptsLeft: 'The code was entered wrongly too often. Please request a new one.',
  registrationOver: 'This registration has expired. Please start again.',
  loginWrong: 'The email address or the password is wrong.',
  passwordTooOften: 'The password was wrong too often. Please try again in a quarter of an hour.',
  loginOver: 'Signing in took too long. Please try again.',
  deviceUnknown: 'This device is no longer linked to the account.',
  deviceKeyInvalid: "The device's key is invalid.",
  healthIdOver: 'The sign-in with the health ID has expired. Please try again.',
  healthIdUnknown: 'No account is linked to this health ID.',
  healthIdTaken: 'This health ID is already linked to another account.',
  resetOver: 'Resetting took too long; your recovery code is not the reason. Please go back and request a new code by email.',
  recoveryCodeWrong: 'The recovery code is invalid.',
  phoneInvalid: 'Please enter a valid mobile phone number.',
  messagesTooOften: 'You have already received several messages. Please wait a quarter of an hour.',
  currentPasswordWrong: 'The current password is wrong.',
  emailConfirmed: 'Your new email address is confirmed. You can go back to the app.',
  emailLinkOver: 'This link has expired or was replaced. You can request a new one in the app.',
  mails: {
    registration: {
      subject: 'Your verification code',
      text: 'Welcome to Kelvo! This code confirms your email address. It is valid for 3 hours.',
    },
    taken: {
      subject: 'You already have an account',
      text: 'Somebody tried to create a new account with this address. There already is one: just sign in. You can reset your password in the app. If it was not you, there is nothing to do.',
    },
    reset: { subject: 'Reset your password', text: 'This code resets your password. It is valid for 15 minutes.' },
    password: { subject: 'Change your password', text: 'This code confirms your new password. It is valid for 15 minutes.' },
    email: { subject: 'Confirm your new email address', text: 'This link confirms your new address. It is valid for one day.' },
    phone: { subject: 'SMS', text: 'Your Kelvo code. It is valid for 15 minutes.' },
  },
};

/**
 * The Record type demands one table for each Language, so adding a language there without its
 * texts is a compile error, and the lookup below needs no fallback.
 */
const texts: Record<Language, typeof de> = { de, en };

/**
 * Returns the whole table, so a handler looks up the language once and then picks entries by name:
 * for a request in 'en', textsFor(c).codeWrong is 'The code is wrong.'
 */
export const textsFor = (c: Context): typeof de => texts[languageOf(c)];

/** A mail or text message in the language of the request that caused it. */
export const mailFor = (c: Context, mail: keyof (typeof de)['mails']) => ({ ...textsFor(c).mails[mail], language: languageOf(c) });
