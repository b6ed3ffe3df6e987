/*
 * Builds the German terms of use as one Markdown string, ready when the module loads. The template
 * literal first takes in the manufacturer's name, address and e-mail addresses from the shared
 * maker object, so a changed contact detail is edited there and not in the clauses. The finished
 * text stays private to the module, because it still holds the hyphenation markers; only the
 * converted string is exported. Clause numbers run in parallel with the English terms, from 1.1 to
 * 11.3, so a clause added, removed or renumbered here needs the same step there to keep both
 * languages aligned.
 */
import { maker } from '../maker';

/** "|" marks where a long word may be hyphenated. */
const text = `# Nutzungs|bedin|gungen Kelvo

### 1\tAllgemeines

1.1 Die ${maker.name}, ${maker.street}, ${maker.city} (im Folgenden „wir“), bietet mit der App Kelvo digitale Anwendungen für Menschen mit Erkrankungen des Verdauungs|systems an: Kelvo für Reizdarm, Kelvo für CED und Kelvo für Reflux und Reizmagen.

1.2 Die Anwendungen sind Medizin|produkte. Verwende sie nur so, wie es die Gebrauchs|anwei|sung der jeweiligen Anwendung beschreibt.

1.3 Kelvo ersetzt keine ärztliche Behandlung. Triff medizinische Entschei|dungen nicht allein aufgrund der Inhalte der App, und wende dich in einem Notfall sofort an den Rettungs|dienst unter 112.

### 2\tGeltungs|bereich, Vertrags|schluss und Änderung

2.1 Diese Nutzungs|bedin|gungen gelten für jede Nutzung der App. Abweichende Bedingungen gelten nur, wenn wir ihnen ausdrücklich zugestimmt haben.

2.2 Du kannst Kelvo nutzen, wenn du mindestens 18 Jahre alt bist. Für einzelne Anwendungen nennt die Gebrauchs|anwei|sung weitere Voraus|setzungen.

2.3 Der Vertrag kommt zustande, wenn du deine Regis|trierung abschließt und wir deinen Account freischalten. Du kannst diese Nutzungs|bedin|gungen jederzeit in der App lesen.

2.4 Wir können diese Nutzungs|bedin|gungen ändern, wenn sich die Rechtslage, die Technik oder unsere Leistungen ändern und die Änderung für dich zumutbar ist. Wir informieren dich in der App und bitten dich um deine Zustimmung, bevor die Änderung für dich gilt.

### 3\tAusschluss der Nutzung

3.1 Du darfst eine Anwendung nicht nutzen, wenn eine der Gegen|anzeigen auf dich zutrifft, die ihre Gebrauchs|anwei|sung nennt.

3.2 Wir können deinen Account sperren, wenn du schwer|wiegend oder wiederholt gegen diese Nutzungs|bedin|gungen verstößt. Vorher geben wir dir Gelegenheit, dich zu äußern, sofern der Schutz anderer kein sofortiges Handeln erfordert.

### 4\tLeistungs|umfang

4.1 Kelvo umfasst ein Tagebuch für Beschwerden und Ernährung mit Auswertungen, ein persönliches Programm über zwölf Wochen, Fragebögen mit Berichten sowie Rezepte und weitere Inhalte. Welche Funktionen dir zur Verfügung stehen, hängt von deiner Anwendung ab.

4.2 Wir entwickeln Kelvo weiter und können Funktionen ändern, solange der vereinbarte Zweck der Anwendung erhalten bleibt.

4.3 Wir bemühen uns, Kelvo ständig verfügbar zu halten. Wartungs|arbeiten und Störungen, die wir nicht zu vertreten haben, können die Nutzung vorüber|gehend einschränken. Solange die App geöffnet ist, kannst du Einträge im Tagebuch auch ohne Internet|verbin|dung vornehmen.

### 5\tKosten|pflichtige Leistungen

5.1 Wurde dir Kelvo als digitale Gesundheits|anwen|dung verordnet, übernimmt deine Krankenkasse die Kosten für den verordneten Zeitraum. Für dich entstehen keine Kosten.

5.2 Bieten wir Leistungen gegen Entgelt an, nennen wir dir vor der Bestellung den Preis, die Laufzeit und die Zahlungs|weise. Ohne deine ausdrück|liche Bestellung berechnen wir dir nichts.

5.3 Die Kosten für deine Internet|verbin|dung trägst du selbst.

### 6\tWiderrufs|recht

6.1 Bestellst du eine kosten|pflichtige Leistung, kannst du den Vertrag innerhalb von 14 Tagen ohne Angabe von Gründen widerrufen. Die Frist beginnt mit dem Tag des Vertrags|schlusses.

6.2 Für den Widerruf genügt eine eindeutige Erklärung, zum Beispiel per E-Mail an ${maker.contactEmail}. Zur Wahrung der Frist reicht es, dass du die Erklärung vor ihrem Ablauf absendest.

6.3 Wir erstatten dir alle Zahlungen innerhalb von 14 Tagen nach Eingang deines Widerrufs über dasselbe Zahlungs|mittel, das du verwendet hast.

### 7\tRechte und Pflichten der Nutzenden

7.1 Du erhältst das einfache, nicht übertragbare Recht, Kelvo für die Dauer des Vertrags für deine eigenen Zwecke zu nutzen.

7.2 Du verpflich|test dich,

- bei der Regis|trierung richtige Angaben zu machen,
- dein Passwort und deinen Wieder|herstellungs|code geheim zu halten,
- deinen Account niemand anderem zu überlassen,
- die App und dein Betriebs|system aktuell zu halten,
- die Sicher|heits|hinweise der Gebrauchs|anwei|sung zu beachten,
- keine Inhalte zu senden, die Rechte anderer verletzen,
- die App nicht zu verändern und ihre Schutz|vorkeh|rungen nicht zu umgehen.

7.3 Hast du den Verdacht, dass jemand anderes deinen Account nutzt, ändere bitte sofort dein Passwort und informiere uns unter ${maker.supportEmail}.

### 8\tRechte an den Inhalten

8.1 Texte, Bilder, Audio|aufnahmen, Videos und Rezepte in der App sind urheber|rechtlich geschützt. Du darfst sie für dich selbst nutzen, aber nicht verviel|fältigen, veröffent|lichen oder weitergeben.

8.2 Deine eigenen Einträge gehören dir. Du kannst sie jederzeit exportieren und an andere weitergeben.

### 9\tHaftung

9.1 Wir haften unbeschränkt für Vorsatz und grobe Fahr|lässig|keit, für Schäden an Leben, Körper und Gesundheit sowie nach dem Produkt|haftungs|gesetz.

9.2 Bei einfacher Fahr|lässig|keit haften wir nur, wenn wir eine Pflicht verletzen, auf deren Einhaltung du regelmäßig vertrauen darfst, und nur für den vorher|sehbaren, vertrags|typischen Schaden.

9.3 Diese Regeln gelten auch für unsere Mitar|beitenden und Beauftragten.

### 10\tLaufzeit, Kündigung und Rückzahlung

10.1 Der Vertrag läuft auf unbestimmte Zeit. Kosten|pflichtige oder verordnete Leistungen enden mit dem vereinbarten Zeitraum, ohne dass du kündigen musst.

10.2 Du kannst den Vertrag jederzeit beenden, indem du deinen Account in der App löschst. Wir können ihn mit einer Frist von vier Wochen kündigen, jedoch nicht während eines bezahlten oder verordneten Zeitraums.

10.3 Das Recht zur Kündigung aus wichtigem Grund bleibt unberührt. Kündigst du aus einem Grund, den wir zu vertreten haben, erstatten wir dir das Entgelt für die verbleibende Zeit.

### 11\tSonstige Bestimmungen

11.1 Es gilt deutsches Recht. Verbraucher|schutz|vorschriften des Landes, in dem du lebst, bleiben davon unberührt.

11.2 Wir sind weder bereit noch verpflichtet, an Streit|beilegungs|verfahren vor einer Verbraucher|schlichtungs|stelle teilzunehmen.

11.3 Ist eine Bestimmung unwirksam, bleiben die übrigen Bestimmungen wirksam.
`;

/**
 * Turns each marker into a soft hyphen, which stays invisible unless a line breaks there:
 * "Nutzungs|bedin|gungen" gets two possible break points and otherwise reads as one word.
 * replace() with a string pattern would convert only the first marker and leave the others
 * visible. The maker values are already filled in at this point, so a "|" in one of them would be
 * converted too, and the text can't contain a literal "|", for example in a Markdown table. The
 * soft hyphens remain in the exported string, so a plain search in it for "Nutzungsbedingungen"
 * finds nothing.
 */
export const termsOfUse = text.replaceAll('|', '\u00ad');
