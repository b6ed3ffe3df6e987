import { maker } from '../maker';

/** Keep the numbers 10.1 and 10.2, which the consent screens refer to, and the promise in 10.3, which the profile fulfils. */
export const privacyPolicy = `# Datenschutz\u00aderklärung Kelvo

Deine Gesundheit geht nur dich etwas an. Deshalb erheben wir so wenige Daten wie möglich, schützen sie nach dem Stand der Technik und verwenden sie nur für die Zwecke, die wir dir hier nennen.

Diese Datenschutzerklärung gilt für die App Kelvo mit den Anwendungen Kelvo für Reizdarm, Kelvo für CED und Kelvo für Reflux und Reizmagen. Sie erklärt, welche personenbezogenen Daten wir verarbeiten, warum wir das tun und welche Rechte du hast.

**1. Verantwortlicher und Datenschutzbeauftragte**

1.1 Verantwortlich für die Verarbeitung deiner Daten ist die ${maker.name}, ${maker.street}, ${maker.city}, Telefon ${maker.phone}, E-Mail ${maker.contactEmail}.

1.2 Unsere Datenschutzbeauftragte erreichst du unter derselben Anschrift mit dem Zusatz „Datenschutz“ oder per E-Mail an ${maker.privacyEmail}.

**2. Daten beim Herunterladen der App**

Wenn du die App aus einem App Store lädst, verarbeitet dessen Betreiber Daten wie deine Kundennummer, den Zeitpunkt des Downloads und die Kennung deines Geräts. Darauf haben wir keinen Einfluss, und wir erhalten diese Daten nicht. Bitte lies dazu die Datenschutzhinweise des jeweiligen Stores.

**3. Daten bei der Nutzung der App**

3.1 Automatische Übermittlung. Jede Anfrage der App an unsere Server enthält Daten, die technisch nötig sind, um sie zu beantworten und Angriffe abzuwehren:

- IP-Adresse
- Datum und Uhrzeit der Anfrage
- Zeitzone des Geräts
- Art und Ziel der Anfrage
- Status der Antwort
- übertragene Datenmenge
- Betriebssystem und Gerätetyp
- Version und Sprache der App

Rechtsgrundlage ist Art. 6 Abs. 1 lit. b und f DSGVO. IP-Adressen löschen wir nach spätestens sieben Tagen, sofern wir sie nicht zur Aufklärung eines Angriffs benötigen.

3.2 Daten, die du uns gibst. Für deinen Account und die Kommunikation mit dir verarbeiten wir:

- dein Pseudonym und deine E-Mail-Adresse
- dein Passwort, von dem wir nur einen Prüfwert speichern, aus dem es sich nicht zurückrechnen lässt
- deine Mobilfunknummer, wenn du an einer Studie teilnimmst
- die Kennung deiner Gesundheits-ID und den Namen deiner Krankenkasse, wenn du dich mit ihr anmeldest
- deine Nachrichten an unseren Support

Nutzt du ein biometrisches Verfahren, um dich anzumelden, bleiben deine biometrischen Merkmale auf deinem Gerät. Wir erhalten nur die Bestätigung, dass du dich erfolgreich ausgewiesen hast. Zu deiner Sicherheit speichern wir außerdem ein Authentifizierungstoken und einen Geräteschlüssel auf deinem Gerät.

3.3 Gesundheitsdaten. Kelvo hilft dir, deine Beschwerden zu verstehen und zu lindern. Dafür verarbeiten wir Angaben zu deiner Diagnose, deinen Symptomen, deiner Ernährung, deinen Medikamenten, deinem Befinden und deinem Körpergewicht sowie deine Antworten in den Fragebögen. Das geschieht nur mit deiner ausdrücklichen Einwilligung nach Art. 9 Abs. 2 lit. a DSGVO, siehe Ziffer 10.

3.4 Anfragen von Behörden. Verlangt eine Behörde oder ein Gericht Auskunft über deine Daten, prüfen wir jede Anfrage. Wir geben Daten nur heraus, soweit wir gesetzlich dazu verpflichtet sind.

3.5 Verarbeitung nach der Digitale-Gesundheitsanwendungen-Verordnung. Wurde dir Kelvo als digitale Gesundheitsanwendung verordnet, verarbeiten wir deine Daten ausschließlich zu den Zwecken, die § 4 Abs. 2 dieser Verordnung erlaubt: zum bestimmungsgemäßen Gebrauch, zum Nachweis positiver Versorgungseffekte, zum Nachweis bei Vereinbarungen mit den Krankenkassen und, wenn du gesondert einwilligst, zur dauerhaften Gewährleistung der technischen Funktionsfähigkeit, der Nutzungsfreundlichkeit und der Weiterentwicklung.

**4. Löschung**

Wir speichern deine Daten, solange du deinen Account hast. Löschst du ihn in der App unter „Profil“, löschen wir deine Daten unverzüglich, spätestens nach 30 Tagen auch aus unseren Sicherungen. Löschst du einen Eintrag in deinem Tagebuch, entfernen wir seinen Inhalt und seine Fotos nach etwa 30 Tagen. Daten, die wir aus gesetzlichen Gründen aufbewahren müssen, etwa zur Abrechnung oder zur Überwachung unserer Medizinprodukte, sperren wir bis zum Ende der vorgeschriebenen Frist. Die Daten auf deinem Gerät entfernt die App, wenn du deinen Account löschst.

**5. Weitergabe an Dritte**

5.1 Wir verkaufen deine Daten nicht und geben sie nicht zu Werbezwecken weiter.

5.2 Für den Betrieb der Server, den Versand von E-Mails und SMS, den Support-Chat und die Auswertung von Fehlern setzen wir Dienstleister ein. Sie verarbeiten Daten nur in unserem Auftrag, nach unserer Weisung und auf Grundlage eines Vertrags nach Art. 28 DSGVO. Gesundheitsdaten verarbeiten wir ausschließlich in der Europäischen Union.

5.3 Deiner Krankenkasse, deiner Ärztin oder deinem Arzt übermitteln wir deine Daten nur, wenn du das selbst veranlasst, zum Beispiel mit dem Export in deine elektronische Patientenakte.

**6. Sicherheit**

Die Übertragung zwischen App und Server ist verschlüsselt, ebenso die Datenbank auf deinem Gerät. Dein Account ist durch zwei Faktoren geschützt, und nach 30 Minuten ohne Aktivität melden wir dich ab. Nimmst du an einer Studie teil, bleibst du angemeldet, bis du dich im Profil selbst ausloggst. Trotzdem bist auch du gefragt: Halte dein Gerät aktuell, verwende eine Bildschirmsperre und gib dein Passwort und deinen Wiederherstellungscode an niemanden weiter.

**7. Kommunikation per E-Mail**

Wir schreiben dir E-Mails, die für deinen Account nötig sind, zum Beispiel um deine Adresse zu bestätigen oder dein Passwort zurückzusetzen. Sie enthalten keine Gesundheitsdaten. Bitte sende auch du uns solche Angaben nicht per E-Mail, sondern nutze den Chat in der App.

**8. Deine Rechte**

Du hast jederzeit das Recht auf:

- Auskunft über deine Daten (Art. 15 DSGVO)
- Berichtigung falscher Daten (Art. 16 DSGVO)
- Löschung (Art. 17 DSGVO)
- Einschränkung der Verarbeitung (Art. 18 DSGVO)
- Übertragung deiner Daten in einem gängigen Format (Art. 20 DSGVO)
- Widerspruch gegen die Verarbeitung (Art. 21 DSGVO)

Eine Kopie deiner Daten lädst du in der App unter „Profil“ und „Daten exportieren“ selbst herunter. Fehlt dieser Punkt in deiner App, oder möchtest du etwas anderes, genügt eine Nachricht an ${maker.privacyEmail}. Außerdem kannst du dich bei einer Datenschutzaufsichtsbehörde beschweren.

**9. Links zu anderen Angeboten**

Manche Inhalte verweisen auf Seiten anderer Anbieter. Bevor eine solche Seite öffnet, weisen wir dich darauf hin, dass du unser Medizinprodukt verlässt. Für die Verarbeitung deiner Daten dort ist der jeweilige Anbieter verantwortlich.

**10. Einwilligung in die Nutzung von Gesundheitsdaten und anderen personenbezogenen Daten**

10.1 Einwilligung in die Verarbeitung zur Nutzung der medizinischen Anwendungen. Mit dieser Einwilligung erlaubst du uns, deine personenbezogenen Daten wie Name, Alter und Geschlecht sowie deine Angaben zu Beschwerden und Körpermessdaten zu verarbeiten, damit du die Leistungen von Kelvo nutzen kannst. Dazu gehören das Tagebuch und seine Auswertungen, dein personalisiertes Programm, die Fragebögen und ihre Berichte sowie die Nachweise, die wir als Hersteller führen müssen. Ohne diese Einwilligung kannst du Kelvo nicht nutzen.

10.2 Einwilligung in die Verarbeitung zur technischen Funktionsfähigkeit, Nutzungsfreundlichkeit und Weiterentwicklung. Mit dieser freiwilligen Einwilligung erlaubst du uns, deine Nutzungsdaten auszuwerten, um Fehler zu finden und Kelvo zu verbessern. Wir werten sie in pseudonymisierter Form aus: Sie tragen eine Kennung anstelle deines Namens und enthalten keine Einträge aus deinem Tagebuch. Du kannst Kelvo auch ohne diese Einwilligung uneingeschränkt nutzen.

10.3 Widerruf. Du kannst jede Einwilligung jederzeit mit Wirkung für die Zukunft widerrufen, in der App unter „Profil“ oder mit einer Nachricht an ${maker.privacyEmail}. Die Verarbeitung bis zum Widerruf bleibt rechtmäßig.

10.4 Folgen des Widerrufs. Widerrufst du die Einwilligung nach Ziffer 10.1, können wir dir Kelvo nicht mehr anbieten. Wir deaktivieren deinen Account und löschen deine Daten. Widerrufst du die Einwilligung nach Ziffer 10.2, beenden wir die Auswertung deiner Nutzungsdaten; sonst ändert sich für dich nichts.

**11. Geltungsbereich**

Diese Datenschutzerklärung gilt für die App Kelvo, nicht für unsere Website oder die Angebote anderer. Ändern wir sie, informieren wir dich in der App und bitten dich, wo es nötig ist, erneut um deine Einwilligung.
`;
