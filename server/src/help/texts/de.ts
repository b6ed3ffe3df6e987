import { instructionsForUse, maker } from '@kelvo/translations/legal';

const exerciseRisks =
  'Höre die Übungen nie beim Autofahren oder beim Bedienen von Maschinen. Frag bei Epilepsie, einer Psychose oder schweren Depression zuerst in deiner Praxis.';

/** The help articles in Markdown, by the ends of their URLs and in the order of the overview page. The first line is the title. */
export const german = {
  'two-factor-authentication/how-it-works': `# So schützt Kelvo deinen Account

Zwei Dinge gehören zusammen: dein Passwort und dein Gerät. Wer nur das Passwort kennt, kommt nicht an dein Tagebuch.

- Bei der ersten Anmeldung wird dein Gerät mit deinem Account verknüpft. Danach genügt das Passwort.
- Ein Account ist immer mit einem Gerät verknüpft. Meldest du dich auf einem neuen an, fragt die App nach deinem Wiederherstellungscode. Das alte Gerät ist dann abgemeldet.
- Im Browser zählt jeder Browser als eigenes Gerät, und die installierte App noch einmal.

Berührst du Kelvo eine halbe Stunde lang nicht, meldet es dich in der Regel ab. Was gerade geschrieben wurde, bleibt erhalten.

## Was ist auf einem neuen Gerät wieder da?

Dein Tagebuch, dein Programm, deine Fragebögen und deine Lieblingsrezepte. Erinnerungen, Ziele, eigene Gerichte in den Favoriten und deine Bewertungen in der Lebensmittelliste legst du neu an. Die Fotos deiner Mahlzeiten findest du in deinem Datenexport.

**Hast du das alte Gerät noch?** Dann melde dich dort vorher noch einmal mit Internetverbindung an. Was du ohne Verbindung eingetragen hast, ist sonst nur auf diesem Gerät.`,

  'two-factor-authentication/find-your-recovery-code': `# Wo finde ich meinen Wiederherstellungscode?

Die App hat ihn dir bei der Registrierung gezeigt und dich gebeten, ihn aufzuschreiben. Er besteht aus drei Gruppen mit je vier Zeichen. Groß- und Kleinschreibung spielt keine Rolle.

**Jeder Code gilt einmal.** Nach jeder Anmeldung auf einem neuen Gerät bekommst du einen neuen. Nur der neueste gilt.

## Der Code ist weg

- **Dein Gerät hast du noch:** Erstelle in der App einen neuen Code. Du findest das in den Einstellungen deines Profils.
- **Auch dein Gerät ist weg:** Dann können wir dich nicht sicher erkennen, und auch wir können den Code nicht nachschlagen. Du kannst dich mit einer anderen E-Mail-Adresse neu registrieren.`,

  'registration/why-a-phone-number': `# Warum fragt Kelvo nach meiner Telefonnummer?

Nur wer an einer Studie teilnimmt, gibt seine Mobilfunknummer an. Das Studienteam erreicht dich darüber, wenn es um deine Teilnahme geht.

Damit kein Tippfehler dazwischenkommt, schicken wir einmal einen Code per SMS. Mit der Nummer kann sich niemand anmelden. Ändern kannst du sie in deinem Profil.`,

  'leaving-the-medical-app': `# Warum sagt die App, dass ich sie verlasse?

Kelvo ist ein Medizinprodukt. Was in der App steht, gehört dazu; was hinter einem Link steht, nicht mehr: Andere Seiten kennen deine Erkrankung nicht, und wir haben sie nicht für dich geprüft. Deshalb fragt die App, bevor sie einen Link öffnet.

Aus deinem Tagebuch geht dabei nichts mit. Die andere Seite erfährt nicht einmal, woher du kommst.`,

  'get-the-app': `# Kelvo auf dein Handy holen

Kelvo läuft im Browser und lässt sich von dort installieren. Danach öffnet es sich wie jede andere App. In den App-Stores gibt es Kelvo zurzeit nicht.

## iPhone

1. Öffne Kelvo in Safari.
2. Tippe auf „Teilen“, dann auf „Zum Home-Bildschirm“.

## Android

1. Öffne Kelvo in Chrome.
2. Tippe auf das Menü, dann auf „App installieren“ oder „Zum Startbildschirm hinzufügen“.

**Am besten vor der Registrierung:** Die installierte App hat ihren eigenen Speicher. Wer schon einen Account hat, braucht darin seinen Wiederherstellungscode. Ohne Installation löscht ein iPhone nach sieben Tagen ohne Besuch alles, was Kelvo darauf speichert. Auch dann brauchst du den Code.

[Kelvo öffnen](/)`,

  'health-id': `# Die Gesundheits-ID

Mit der Gesundheits-ID weist du dich digital aus. Du bekommst sie von deiner gesetzlichen Krankenkasse, meist in deren App.

Wenn du dich damit bei Kelvo anmeldest, bestätigt uns deine Krankenkasse, wer du bist. Aus deinem Tagebuch erfährt sie nichts.

**Keine Gesundheits-ID?** Du brauchst sie nicht: Ein Account mit E-Mail-Adresse und Passwort kann dasselbe. Beim Einrichten der Gesundheits-ID können wir dir leider nicht helfen; das kann nur deine Krankenkasse.`,

  epa: `# Deine Daten in der elektronischen Patientenakte

Kelvo schreibt dir einen Bericht über deine Beschwerden als Datei. Tippe in deinem Profil auf „Datenexport für die elektronische Patientenakte“, dann auf „Export herunterladen“, und füge die Datei deiner elektronischen Patientenakte (ePA) selbst hinzu. Dort sehen den Bericht die Praxen, denen du Zugriff gibst.

Dafür muss die ePA deiner gesetzlichen Krankenkasse aktiviert sein.`,

  'instructions-for-use/ibs-v16.pdf': instructionsForUse,

  'instructions-for-use/ibd-v3.pdf': `# Gebrauchsanweisung Kelvo: Kelvo für CED

Kelvo für CED lindert Beschwerden bei Morbus Crohn (ICD-10-GM K50) und Colitis ulcerosa (K51).

## Für wen

Für Menschen zwischen 18 und 70 Jahren, deren Erkrankung ärztlich festgestellt ist. Nicht in der Schwangerschaft. Die App stellt keine Diagnose und ersetzt keine ärztliche Behandlung.

## Bitte beachte

- Nimm deine Medikamente weiter wie verordnet, auch wenn es dir besser geht.
- Iss nicht auf Dauer einseitig. Sprich mit deiner Praxis, wenn du ungewollt abnimmst.
- ${exerciseRisks}
- **Hole dir sofort ärztliche Hilfe** bei starkem oder plötzlichem Bauchschmerz, Fieber, viel Blut im Stuhl oder anhaltendem Erbrechen. Im Notfall: 112.

## Hersteller

${maker.name}, ${maker.street}, ${maker.city}, Telefon ${maker.phone}`,

  'instructions-for-use/hb-v4.pdf': `# Gebrauchsanweisung Kelvo: Kelvo für Reflux und Reizmagen

Kelvo für Reflux und Reizmagen lindert Beschwerden bei der Refluxkrankheit (ICD-10-GM K21) und bei funktioneller Dyspepsie (K30).

## Für wen

Für Menschen ab 18 Jahren, deren Erkrankung ärztlich festgestellt ist. Nicht in der Schwangerschaft. Die App stellt keine Diagnose und ersetzt keine ärztliche Behandlung.

## Bitte beachte

- Setze Medikamente nicht ohne ärztlichen Rat ab.
- ${exerciseRisks}
- Lass es abklären, wenn du schlecht schluckst oder ungewollt abnimmst. Ist dein Stuhl schwarz, ruf noch heute in deiner Praxis an. Erbrichst du Blut, ruf sofort die 112.
- **Druck oder Schmerz in der Brust kann vom Herzen kommen.** Ruf bei Druck in der Brust sofort die 112, vor allem wenn er ausstrahlt oder du schlecht Luft bekommst.

## Hersteller

${maker.name}, ${maker.street}, ${maker.city}, Telefon ${maker.phone}`,

  'content-sources': `# Woher unsere Inhalte kommen

Die Artikel, Rezepte und Lebensmittellisten, die du gerade siehst, hat das Team von Kelvo selbst geschrieben. Sie zeigen, wie das Programm arbeitet, und sind nicht ärztlich geprüft. Triff danach keine Entscheidung über deine Behandlung.

Was in Deutschland als gesichert gilt, steht in den Leitlinien der medizinischen Fachgesellschaften. Die [Sammlung der Leitlinien](https://register.awmf.org/) ist öffentlich; suche dort nach „Reizdarm“, „Morbus Crohn“, „Colitis ulcerosa“ oder „Reflux“. Zu manchen gibt es eine Fassung für Patientinnen und Patienten.`,
};
