import { maker } from '../maker';

export const instructionsForUse = `# Gebrauchsanweisung Kelvo: Kelvo für Reizdarm

Revision: 1

Stand: Dezember 2026

**Willkommen bei Kelvo für Reizdarm!**

Diese Gebrauchsanweisung erklärt dir, für wen die App geeignet ist, wie du sie anwendest und worauf du achten solltest. Bitte lies sie vollständig, bevor du mit deinem Programm beginnst.

# 1 Wichtige Sicherheitshinweise

**Bevor du beginnst:**

- Du brauchst eine ärztliche Diagnose des Reizdarmsyndroms. Die App stellt keine Diagnose.
- Kelvo ergänzt deine ärztliche Behandlung und ersetzt sie nicht.
- Setze Medikamente nicht ohne ärztlichen Rat ab und ändere nicht ihre Dosis.

**Halte die App aktuell:**

- Installiere Updates der App und deines Betriebssystems, sobald sie erscheinen.
- Verwende die App nur auf Geräten, deren Betriebssystem der Hersteller noch mit Sicherheitsupdates versorgt.

# 2 Zweck der Anwendung

## 2.1 Indikationen

Kelvo für Reizdarm dient der Behandlung des Reizdarmsyndroms bei Erwachsenen. Die App ist für folgende Diagnosen nach ICD-10-GM bestimmt:

- K58 Reizdarmsyndrom
- K58.1 Reizdarmsyndrom, Diarrhoe-prädominant
- K58.2 Reizdarmsyndrom, Obstipations-prädominant
- K58.3 Reizdarmsyndrom mit wechselnden Stuhlgewohnheiten
- K58.8 Sonstiges und nicht näher bezeichnetes Reizdarmsyndrom

Sie ist für Menschen im Alter von 18 bis 70 Jahren geeignet.

## 2.2 Kontraindikationen

Verwende Kelvo für Reizdarm nicht, wenn einer der folgenden Punkte auf dich zutrifft:

**Schwangerschaft**

In der Schwangerschaft gelten andere Empfehlungen für die Ernährung, als die App sie gibt.

**Alter unter 18 Jahren**

Für Kinder und Jugendliche ist die Wirksamkeit nicht untersucht.

**Alter über 70 Jahren**

Im höheren Alter haben Beschwerden häufiger andere Ursachen, und eine eingeschränkte Ernährung birgt größere Risiken.

# 3 Dein Programm bei Reizdarm

## 3.1 So funktioniert das Programm

- Zu Beginn beantwortest du Fragebögen. Daraus entsteht dein persönlicher Programmplan.
- Das Programm dauert 12 Wochen. Jede Woche werden neue Inhalte freigeschaltet.
- Alle vier Wochen erfasst ein kurzer Fragebogen, wie es dir geht. So siehst du deinen Fortschritt.

## 3.2 Die vier Therapiebereiche

- Ernährung
- Darmhypnose
- Gefühle und Verhalten
- Basiswissen

## 3.3 Empfohlene tägliche Anwendung

**Nimm dir jeden Tag etwa 15 Minuten Zeit:**

- Lies oder höre die Inhalte der aktuellen Woche.
- Trage Mahlzeiten und Beschwerden in dein Tagebuch ein.
- Wiederhole Übungen, die dir guttun.

## 3.4 Wann du ärztlichen Rat brauchst

**Wende dich umgehend an eine Ärztin oder einen Arzt, wenn du eines dieser Warnsymptome bemerkst:**

- Blut im Stuhl
- schwarzer Stuhl
- ungewollter Gewichtsverlust
- Fieber
- anhaltendes Erbrechen
- Durchfall, der dich nachts weckt
- starke Schmerzen, die plötzlich einsetzen
- eine tastbare Verhärtung im Bauch
- Schluckbeschwerden
- Gelbfärbung der Haut oder der Augen
- Blässe, Schwindel oder ungewohnte Erschöpfung
- Beschwerden, die erstmals nach dem 50. Lebensjahr auftreten
- Darmkrebs oder entzündliche Darmerkrankungen in deiner Familie

**Bei viel Blut im Stuhl, Blut im Erbrochenen oder plötzlichen, sehr starken Schmerzen ruf sofort die 112.**

## 3.5 Zugang zum Programmplan

Du öffnest deinen Programmplan über das _Buch-Symbol_ unten rechts. Tippe auf einen Inhalt, um ihn zu öffnen, und wische nach links, um zum nächsten Kapitel zu gelangen. Abgeschlossene Inhalte kannst du jederzeit wiederholen.

## 3.6 Die Behandlung

Die Behandlung verbindet Wissen, Übungen und Ernährung. Wie schnell sich deine Beschwerden bessern, ist von Mensch zu Mensch verschieden. Gib dir Zeit, und schließe die Inhalte einer Woche möglichst innerhalb von sieben Tagen ab.

# Die Module im Einzelnen

## Ernährung

### Das Low-FODMAP-Konzept

FODMAP sind Zucker und Zuckeralkohole, die der Darm schlecht aufnimmt und die Beschwerden auslösen können. Du gehst in drei Schritten vor:

- _Verzicht:_ Für einige Wochen isst du nur Lebensmittel mit geringem FODMAP-Gehalt.
- _Wiedereinführung:_ Du testest nacheinander, welche Lebensmittel du verträgst.
- _Langfristige Ernährung:_ Du isst so abwechslungsreich wie möglich und meidest nur, was dir nicht bekommt.

### Das bietet dir das Modul

- Artikel, die dich Schritt für Schritt begleiten
- eine Lebensmittelliste, die du an deine Verträglichkeit anpasst
- Rezepte, die du nach „FODMAP-arm“ filtern kannst

### Risiken und Grenzen

- Wer zu lange auf viele Lebensmittel verzichtet, kann einen Mangel an Nährstoffen entwickeln.
- Die Liste berücksichtigt nicht jede Allergie. Meide weiterhin alles, worauf du allergisch reagierst.
- Brich den Verzicht ab, wenn du ungewollt Gewicht verlierst.

### Für wen das Modul nicht geeignet ist

- Menschen mit einer Essstörung, auch in der Vergangenheit
- Menschen mit Untergewicht
- Menschen, die stillen
- Menschen, die bereits eine andere ärztlich verordnete Diät einhalten

## Darmhypnose zum Anhören

### Nebenwirkungen

- Während und nach der Übung kannst du müde oder benommen sein.
- Gelegentlich treten Kopfschmerzen oder leichter Schwindel auf.
- Starke Gefühle oder Erinnerungen können hochkommen.

### Risiken

**Höre die Übungen nie beim Autofahren oder beim Bedienen von Maschinen.** Sprich zuerst mit deiner Ärztin oder deinem Arzt, wenn eine dieser Erkrankungen auf dich zutrifft:

- Psychose
- schwere Depression
- Epilepsie

## Gefühle und Verhalten

### Risiken

- Die Übungen können dich vorübergehend belasten, weil du dich mit unangenehmen Gedanken beschäftigst. Lege dann eine Pause ein.
- Halten gedrückte Stimmung oder Angst an, suche dir bitte ärztliche oder psychotherapeutische Hilfe.

## Basiswissen

Hier erfährst du, wie deine Verdauung arbeitet, wie das Reizdarmsyndrom entsteht und welche Behandlungen es gibt.

## Ernährungs- und Symptomtagebuch

Im Tagebuch hältst du fest:

- was du isst und trinkst
- welche Beschwerden du hast und wie stark sie sind
- wie du schläfst und wie es dir geht

Die Auswertungen zeigen dir Zusammenhänge, beweisen aber keine Ursache. Besprich auffällige Ergebnisse mit deiner Ärztin oder deinem Arzt.

## Weitere Inhalte

- _Rezepte,_ gefiltert nach deinen Allergien und Unverträglichkeiten

**Im Tool Kit findest du:**

- die Lebensmittelliste
- den Symptom-Check, der dir sagt, ob du Beschwerden ärztlich abklären lassen solltest
- deine Fragebogenberichte (den Therapiebericht für dein Arztgespräch findest du auf der Übersicht)
- den Chat mit unserem Support, den du auch über das Sprechblasen-Symbol öffnest
- deine persönlichen Ziele
- die Bibliothek mit ausgewählten Inhalten

# 4 Kontakt

**Hersteller**

${maker.name}

${maker.street}, ${maker.city}

Telefon: ${maker.phone}

E-Mail: ${maker.contactEmail}

**Melde uns bitte sofort, wenn sich dein Gesundheitszustand verschlechtert und das mit der App zusammenhängen könnte.**

Auf Wunsch senden wir dir diese Gebrauchsanweisung kostenlos auf Papier zu.

CE: Kelvo für Reizdarm ist ein Medizinprodukt der Klasse I nach der Richtlinie 93/42/EWG.
`;
