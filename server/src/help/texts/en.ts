import { maker } from '@kelvo/translations/legal';

import { type german } from './de';

const exerciseRisks =
  'Never listen to the exercises while driving or using machines. Talk to your doctor first if you have epilepsy, a psychosis or severe depression.';

export const english: Record<keyof typeof german, string> = {
  'two-factor-authentication/how-it-works': `# How Kelvo protects your account

Two things belong together: your password and your device. Whoever knows only the password can't get at your journal.

- Your first sign-in links your device to your account. From then on the password is enough.
- An account is linked to one device at a time. When you sign in on a new one, the app asks for your recovery code. The old device is signed out then.
- On the web, each browser counts as a device of its own, and so does the installed app.

If you don't touch Kelvo for half an hour, it usually signs you out. What you were writing is kept.

## What comes back on a new device?

Your journal, your program, your questionnaires and your favourite recipes. Reminders, goals, your own favourite meals and your ratings in the food list have to be set up again. The photos of your meals are in your data export.

**Do you still have the old device?** Then first sign in there once more, with a connection to the internet. What you recorded without one is only on that device.`,

  'two-factor-authentication/find-your-recovery-code': `# Where do I find my recovery code?

The app showed it to you when you signed up, and asked you to write it down. It consists of three groups of four characters. Capital and small letters make no difference.

**Each code works once.** After each sign-in on a new device you get a new one. Only the newest is valid.

## The code is lost

- **You still have your device:** create a new code in the app. You find this in the settings of your profile.
- **Your device is lost, too:** then we can't be sure that it is you, and we can't look up the code either. You can sign up again with another e-mail address.`,

  'registration/why-a-phone-number': `# Why does Kelvo ask for my phone number?

Only people who take part in a study give their mobile number. The study team uses it to reach you about your participation.

To rule out a typing mistake we send a code by text message, once. Nobody can sign in with the number. You can change it in your profile.`,

  'leaving-the-medical-app': `# Why does the app say that I am leaving it?

Kelvo is a medical device. What you read in the app is part of it; what lies behind a link is not: other pages don't know your condition, and we haven't checked them for you. That is why the app asks before it opens a link.

Nothing from your journal goes along. The other page doesn't even learn where you came from.`,

  'get-the-app': `# Get Kelvo on your phone

Kelvo runs in the browser and can be installed from there. It then opens like any other app. Kelvo is not in the app stores at the moment.

## iPhone

1. Open Kelvo in Safari.
2. Tap "Share", then "Add to Home Screen".

## Android

1. Open Kelvo in Chrome.
2. Tap the menu, then "Install app" or "Add to Home screen".

**Best before you sign up:** the installed app has a storage of its own. If you already have an account, you will need your recovery code there. Without the installation, an iPhone deletes all that Kelvo stores on it after seven days without a visit. Then, too, you will need the code.

[Open Kelvo](/)`,

  'health-id': `# The health ID

With the health ID you prove digitally who you are. You get it from your German statutory health insurer, mostly in the insurer's app.

When you sign in to Kelvo with it, your insurer confirms to us who you are. It learns nothing from your journal.

**No health ID?** You don't need one: an account with an e-mail address and a password does the same. We can't help you set up a health ID, unfortunately; only your insurer can.`,

  epa: `# Your data in the electronic patient record

Kelvo writes a report about your symptoms as a file. In your profile, tap "Data export for electronic health record", then "Download export", and add the file to your electronic patient record (ePA) yourself. The practices that you give access to can see the report there.

For this, the ePA of your German statutory health insurer must be activated.`,

  'instructions-for-use/ibs-v16.pdf': `# Instructions for use: Kelvo for IBS

Kelvo for IBS treats irritable bowel syndrome (ICD-10-GM K58) and eases its symptoms. The complete instructions are approved in German only; the link above leads to them.

## Who it is for

People between 18 and 70 whose condition was diagnosed by a doctor, and not during pregnancy. The app makes no diagnosis and doesn't replace medical treatment.

## Please note

- Don't stop taking a medicine or change its dose without medical advice.
- Leave out the food part of the program if you have or had an eating disorder, are underweight, breastfeed, or keep to another diet that a doctor prescribed. Stop leaving out foods if you lose weight without wanting to.
- ${exerciseRisks}
- **Call your doctor today** about blood in the stool, black stool, fever, vomiting that doesn't stop, or yellow skin or eyes. With a lot of blood, blood in your vomit or sudden, severe pain, call 112 at once.
- **See a doctor promptly** if pain or diarrhoea wakes you at night, swallowing is difficult, you feel a hard lump in your belly, lose weight without wanting to, or are unusually pale, dizzy or exhausted. Do so, too, if your symptoms first appeared after the age of 50, or if somebody in your family has had bowel cancer or an inflammatory bowel disease.

## Manufacturer

${maker.name}, ${maker.street}, ${maker.city}, phone ${maker.phone}`,

  'instructions-for-use/ibd-v3.pdf': `# Instructions for use: Kelvo for IBD

Kelvo for IBD eases the symptoms of Crohn's disease (ICD-10-GM K50) and ulcerative colitis (K51).

## Who it is for

People between 18 and 70 whose condition was diagnosed by a doctor. Not during pregnancy. The app makes no diagnosis and doesn't replace medical treatment.

## Please note

- Go on taking your medicines as prescribed, even when you feel better.
- Don't restrict your diet for long. Talk to your doctor if you lose weight without wanting to.
- ${exerciseRisks}
- **Get medical help at once** for severe or sudden pain in your belly, fever, a lot of blood in the stool, or vomiting that doesn't stop. In an emergency call 112.

## Manufacturer

${maker.name}, ${maker.street}, ${maker.city}, phone ${maker.phone}`,

  'instructions-for-use/hb-v4.pdf': `# Instructions for use: Kelvo for Reflux and Functional Dyspepsia

Kelvo for Reflux and Functional Dyspepsia eases the symptoms of reflux disease (ICD-10-GM K21) and functional dyspepsia (K30).

## Who it is for

People from 18 on whose condition was diagnosed by a doctor. Not during pregnancy. The app makes no diagnosis and doesn't replace medical treatment.

## Please note

- Don't stop taking a medicine without medical advice.
- ${exerciseRisks}
- See a doctor if swallowing is difficult or you lose weight without wanting to. If your stool is black, call your doctor today. If you vomit blood, call 112 at once.
- **Pressure or pain in the chest can come from the heart.** With pressure in your chest, call 112 at once, above all if it spreads or you are short of breath.

## Manufacturer

${maker.name}, ${maker.street}, ${maker.city}, phone ${maker.phone}`,

  'content-sources': `# Where our content comes from

The articles, recipes and food lists that you see here were written by the Kelvo team itself. They show how the program works and were not reviewed by doctors. Don't base a decision about your treatment on them.

What is regarded as established in Germany stands in the guidelines of the medical societies. Their [collection](https://register.awmf.org/) is public and mostly in German; search it for "Reizdarm" (irritable bowel), "Morbus Crohn", "Colitis ulcerosa" or "Reflux".`,
};
