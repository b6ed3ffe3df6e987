/*
 * Fills the chat of one demo account with past conversations. The talks are stored with relative
 * days, and `seed` turns these into dates counted back from the context's clock, so the history
 * looks recent whenever it is created. For each talk, `workday` picks the date, and the lines are
 * added in order with the time they carry.
 */
import { accountByEmail } from '../accounts';
import { type ServerContext } from '../context';
import { automaticReplies } from './automaticReplies';
import { addMessage, roomOf, type Side } from './rooms';

/**
 * The day is missing here because it belongs to the whole talk. The time is read as UTC and needs
 * two digits for the hour, as in "08:12".
 */
type Line = [time: string, from: Side, text: string];

/** Mia's conversations with the support team. `seed` adds the automatic reply after the first message of each. */
const talks: readonly [daysAgo: number, ...lines: Line[]][] = [
  [
    42,
    ['08:12', 'user', 'Hallo! Ich habe gestern mit Kelvo angefangen. Muss ich wirklich jedes Glas Wasser eintragen?'],
    ['09:03', 'support', 'Hallo Mia, willkommen! Nein, trag ein, was dir leichtfällt. Mahlzeiten und Beschwerden sind am wichtigsten.'],
    ['09:10', 'user', 'Puh, das klingt machbar 😊'],
    ['09:15', 'support', 'Lieber wenig und dafür regelmäßig. Nach zwei Wochen sieht man oft schon etwas.'],
  ],
  [
    37,
    ['11:31', 'user', 'Ich frühstücke fast immer dasselbe. Kann ich das irgendwo speichern?'],
    ['12:20', 'support', 'Ja. Sichere die Mahlzeit als Favorit, dann steht sie beim nächsten Eintrag gleich bereit.'],
    ['12:26', 'user', 'Gefunden! Und wenn ich mal Heidelbeeren statt Banane nehme?'],
    ['12:40', 'support', 'Dann änderst du nur diesen einen Eintrag. Dein Favorit bleibt, wie er ist.'],
  ],
  [
    31,
    ['07:48', 'user', 'Gestern war mein Bauch richtig aufgebläht, und ich habe vergessen, es einzutragen. Geht das noch?'],
    ['08:35', 'support', 'Das tut mir leid. Ja, du kannst es nachtragen: Wähle beim Eintrag einfach Tag und Uhrzeit von gestern.'],
    ['08:41', 'user', 'Hat geklappt, danke. Heute geht es schon besser.'],
    ['08:44', 'support', 'Das freut uns! Komm gut durch den Tag.'],
  ],
  [
    26,
    ['13:05', 'user', 'Ich vertrage keine Laktose und keine Nüsse. Muss ich bei jedem Rezept selbst nachsehen?'],
    ['13:52', 'support', 'Nein, dafür gibt es bei den Rezepten die Filter. Was du dort ausschließt, wird dir nicht mehr vorgeschlagen.'],
    ['14:01', 'user', 'Super. Gilt das auch für Spuren von Nüssen?'],
    [
      '14:18',
      'support',
      'Nein, Spuren kennen die Rezepte nicht. Wenn du auf Nüsse allergisch bist, lies bitte immer auch das Etikett der Packung.',
    ],
  ],
  [
    20,
    ['10:22', 'user', 'In der Monatsansicht sind meine Beschwerden montags stärker. Ist das Zufall?'],
    ['11:47', 'support', 'Spannend! Schau dir in der Wochenansicht an, was sonntags und montags anders ist: Essen, Schlaf, Stress.'],
    ['11:55', 'user', 'Sonntags gibt es bei meinen Eltern immer viel Zwiebel in allem 🙈'],
    [
      '12:10',
      'support',
      'Das könnte eine Spur sein, sicher ist es noch nicht. Probier es einmal ohne, und besprich es beim nächsten Termin in deiner Praxis.',
    ],
  ],
  [
    15,
    ['09:40', 'user', 'Zwei Sonntage ohne Zwiebeln, und die Montage waren ruhig!'],
    ['10:15', 'support', 'Wie schön! Danke, dass du uns davon erzählst.'],
    ['10:21', 'user', 'Meine Mutter kocht jetzt mit dem grünen Teil vom Lauch. Schmeckt sogar.'],
    ['10:30', 'support', 'Eine gute Idee, der grüne Teil wird oft besser vertragen. Grüße an die Köchin!'],
  ],
  [
    9,
    ['12:02', 'user', 'Ich habe nächste Woche einen Termin bei meiner Ärztin. Was soll ich ihr zeigen?'],
    [
      '13:11',
      'support',
      'Die Monatsansicht deines Tagebuchs gibt ihr schnell einen Überblick. Notier dir auch deine zwei wichtigsten Fragen.',
    ],
    ['13:20', 'user', 'Gute Idee. Zwiebeln und Schlaf, das sind meine zwei.'],
    ['13:26', 'support', 'Perfekt. Viel Erfolg beim Termin!'],
  ],
  [
    4,
    ['14:08', 'user', 'Der Termin war gut. Sie fand das Tagebuch sehr hilfreich und möchte, dass ich weitermache.'],
    ['14:45', 'support', 'Das hören wir gern, Mia. Sechs Wochen durchzuhalten ist nicht selbstverständlich!'],
    ['14:50', 'user', 'Danke euch für die Hilfe 💚'],
    ['14:53', 'support', 'Jederzeit. Schreib uns, wenn etwas ist.'],
  ],
];

/** The day of a conversation. If it falls on a weekend, when the team doesn't work, it is moved to the Friday before. */
function workday(now: Date, daysAgo: number): Date {
  // Works on a copy, since `setUTCDate` changes the date it is called on.
  const day = new Date(now);
  // Zero or negative days roll back into the month before: four days before 3 March is day -1,
  // which becomes 27 February in a year without a leap day.
  day.setUTCDate(day.getUTCDate() - daysAgo);
  // Counts the days since the last Friday: Friday is 0, Saturday (6 + 2) % 7 = 1, Sunday (0 + 2) %
  // 7 = 2 and Monday 3.
  const sinceFriday = (day.getUTCDay() + 2) % 7;
  // Only 1 and 2 move the day, so Saturday goes back one day and Sunday two. The talks are at
  // least five days apart, so a shift can't put two on the same day or change their order.
  day.setUTCDate(day.getUTCDate() - (sinceFriday < 3 ? sinceFriday : 0));
  return day;
}

/** Only Mia has conversations. For all others the chat is empty, and the app shows its welcome text. */
export function seed(context: ServerContext): void {
  // The account has to exist before this runs. Without it, nothing is added.
  const mia = accountByEmail(context, 'mia@kelvo.example');
  if (!mia) {
    return;
  }
  const room = roomOf(context, mia);
  // The talks are listed from the oldest to the newest, so the messages are added in the order of
  // their times.
  for (const [daysAgo, ...lines] of talks) {
    const day = workday(context.now(), daysAgo);
    // Takes the date in UTC, to match `workday`, and joins it with the line's time: "08:12" on 2
    // May becomes 08:12 UTC on that day.
    const at = (time: string) => new Date(`${day.toISOString().slice(0, 10)}T${time}:00Z`);
    for (const [position, [time, from, text]] of lines.entries()) {
      const message = addMessage(context, room, from, text, at(time));
      // The first line of every talk is from the user. The reply has the same time, so it must be
      // added after that line to follow it.
      if (position === 0) {
        addMessage(context, room, 'support', automaticReplies[room.language], at(time));
      }
      // Moves on with each line and ends at the last one, so neither side starts with unread
      // messages. The automatic reply is covered too, because later lines come after it.
      room.seen = { user: message.id, support: message.id };
    }
  }
}
