import { type Words } from '../model';

/** Shown before the next question to whoever ticks an alarm sign. */
export const SEE_A_DOCTOR: Words = [
  'Was du angekreuzt hast, sollte bald ärztlich abgeklärt werden, auch wenn es harmlose Gründe haben kann. Bitte mach in den nächsten Tagen einen Termin aus. Bei starken Schmerzen, Druck in der Brust oder viel Blut ruf sofort den Notruf 112.',
  'What you ticked should be looked at by a doctor soon, even though the reasons may be harmless. Please make an appointment in the next few days. With severe pain, pressure in your chest or a lot of blood, call 112 at once.',
];
