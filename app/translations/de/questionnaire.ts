export const questionnaire = {
  'articles.questionnaire.confirmCompletion.cancel': 'Abbrechen',
  'articles.questionnaire.confirmCompletion.confirm': 'Abschicken',
  'articles.questionnaire.confirmCompletion.message':
    'Herzlichen Glückwunsch - du hast alle Fragen beantwortet.\nUm den Fragebogen abzuschließen, klicke auf "Abschicken".',
  'articles.questionnaire.confirmCompletion.title': 'Fragebogen abgeschlossen',
  'articles.questionnaire.result.alarmSymptomsTitle': 'Alarmsymptome:',
  'articles.questionnaire.result.calculatedYourAnswers':
    'Unter [b]%s1[/b] findest du deine Antworten, die den %s2-Diagnosekriterien entsprechen. Unter [b]Andere[/b] findest du deine Antworten, die auf eine andere Erkrankung hindeuten könnten.',
  'articles.questionnaire.result.contactConsultant': 'Technischen Kundensupport kontaktieren',
  'articles.questionnaire.result.contactConsultantExplanation':
    'Hast du Fragen? Schreibe uns eine Nachricht und wir antworten dir innerhalb von 24 Stunden.',
  'articles.questionnaire.result.dangerTitle': 'Bitte lass das ärztlich abklären',
  'articles.questionnaire.result.exportReport': 'Bericht exportieren',
  'articles.questionnaire.result.exportReportDescription': 'Erhalte die Auswertung des Gesundheits-Fragebogen als PDF. ',
  'articles.questionnaire.result.improvedPoints':
    'Du hast dich um {points} {points, plural, =0 {Punkte} one {Punkt} other {Punkte}} verbessert!',
  'articles.questionnaire.result.nextStepsExplanation':
    'Bleibe am Ball! Du kannst auch dieses Ergebnis wieder als Diskussionsgrundlage nutzen.',
  'articles.questionnaire.result.nextStepsExplanationFirst': 'Nutze diese Auswertung zur Erfolgskontrolle',
  'articles.questionnaire.result.nextStepsTitle': 'Wie geht es nun weiter?',
  'articles.questionnaire.result.other': 'Andere',
  'articles.questionnaire.result.otherDangerWarning':
    '[color=#FA5544]Alarmsymptome[/color] unbedingt [b]zeitnah[/b] ärztlich abklären lassen!',
  'articles.questionnaire.result.otherExplanation':
    'Alarmsymptome solltest du schnellstmöglich ärztlich abklären lassen. Falls du Alarmsymptome angegeben hast, findest du hier nähere Informationen:',
  'articles.questionnaire.result.otherSymptomsTitle': 'Andere Symptome:',
  'articles.questionnaire.result.quality.of.life.header': 'Lebensqualitäts-Score',
  'articles.questionnaire.result.signsMainExplanationNone': 'Solltest du dich trotzdem nicht wohlfühlen, hol bitte ärztlichen Rat ein. ',
  'articles.questionnaire.result.signsMainTitle': 'Erfüllte %s1-Diagnosekriterien:',
  'articles.questionnaire.result.signsMainTitleNone': 'Keine erfüllten %s1-Diagnosekriterien. Bitte wende dich an deinen Arzt.',
  'articles.questionnaire.result.signsOtherTitle':
    'Folgende Angaben solltest du ärztlich abklären lassen. Sie deuten darauf hin, dass neben dem Reizdarmsyndrom eine andere Erkrankung vorliegt.',
  'articles.questionnaire.result.signsOtherTitleNone':
    'Keine deiner Angaben liefern Hinweise auf eine andere Erkrankung als ein %s1syndrom.',
  'articles.questionnaire.result.symptom.header': 'Symptom-Score',
  'articles.questionnaire.result.symptoms': 'Symptome',
  'articles.questionnaire.result.symptomScore': 'Symptomschwere',
  'articles.questionnaire.result.textForPoint.badNew':
    'Dein Symptom-Score könnte auf eine [color=#FA5544]schwere[/color] Ausprägung eines %s1s hinweisen.',
  'articles.questionnaire.result.textForPoint.goodNew':
    'Dein Symptom-Score könnte darauf hindeuten, dass dein %s1 auf dem [color=#01b3a8]Rückzug[/color] ist.',
  'articles.questionnaire.result.textForPoint.moderateNew':
    'Dein Symptom-Score könnte auf eine [color=#f9c450]moderate[/color] Ausprägung eines %s1s hinweisen.',
  'articles.questionnaire.result.typeHB': 'Reflux und Reizmagen',
  'articles.questionnaire.result.typeIBD': 'CED',
  'articles.questionnaire.result.typeIBS': 'Reizdarm',
  'articles.questionnaire.result.typeLifeQuality': 'Lebensqualität',
  'articles.questionnaire.result.unchanged': 'Deine Symptomschwere hat sich nicht verändert.',
  'articles.questionnaire.result.worsenedPoints':
    'Deine Symptomschwere hat sich um {points} {points, plural, =0 {Punkte} one {Punkt} other {Punkte}} erhöht.',
  'coupon.text': 'Dein Amazon-Gutschein ist jetzt freigeschaltet',
  'coupon.title': 'Vielen Dank, dass du den Fragebogen ausgefüllt hast',
  'ibd.questionnaire.results.accordion.anxiety': 'Ängstlichkeit',
  'ibd.questionnaire.results.accordion.depression': 'Depressivität',
  'ibd.questionnaire.results.accordion.fatigue': 'Fatigue (Erschöpfung)',
  'ibd.questionnaire.results.accordion.functional.symptoms': 'Funktionelle Verdauungsbeschwerden',
  'ibd.questionnaire.results.accordion.quality.of.life.impairment': 'Einschränkung der Lebensqualität',
  'ibd.questionnaire.results.download': 'HERUNTERLADEN',
  'ibd.questionnaire.results.export.data': 'Exportiere deine Daten',
  'ibd.questionnaire.results.export.results': 'BERICHT EXPORTIEREN',
  'ibd.questionnaire.results.general.questionnaire.text':
    'Der Gesundheits-Fragebogen hat 5 CED-spezifische Scores ermittelt. Sieh dir jetzt deine Ergebnisse im Diagramm an.',
  'ibd.questionnaire.results.general.questionnaire.title': 'Gesundheits-Fragebogen',
  'ibd.questionnaire.results.general.summary.text':
    'Eine detaillierte Auflistung deiner Ergebnisse findest du in der folgenden Liste. Je höher die Punktzahl, desto stärker bist du von den jeweiligen Beschwerden betroffen.',
  'ibd.questionnaire.results.general.summary.title': 'Zusammenfassung deiner Ergebnisse',
  'ibd.questionnaire.results.get.started': 'JETZT STARTEN',
  'ibd.questionnaire.results.header': 'Ergebnisse',
  'ibd.questionnaire.results.improved': 'verbessert',
  'ibd.questionnaire.results.improved.or.worsened':
    'Dein aktueller Score beträgt {result}. Damit hast du dich im Vergleich zum letzten Ergebnis um {difference} {difference, plural, =0 {Punkte} one {Punkt} other {Punkte}} {improvedOrWorsened}.',
  'ibd.questionnaire.results.no.scores': 'Kein Ergebnis verfügbar',
  'ibd.questionnaire.results.stayed.the.same':
    'Dein aktueller Score beträgt erneut {result}. Das heißt dein Ergebnis hat sich nicht verändert.',
  'ibd.questionnaire.results.summary': 'Zusammenfassung',
  'ibd.questionnaire.results.summary.anxiety': 'Ängstlichkeit',
  'ibd.questionnaire.results.summary.depression': 'Depressivität',
  'ibd.questionnaire.results.summary.fatigue': 'Fatigue (Erschöpfung)',
  'ibd.questionnaire.results.summary.focus.score': 'Schwerpunkt-Score',
  'ibd.questionnaire.results.summary.functional.symptoms': 'Funktionelle Verdauungsbeschwerden',
  'ibd.questionnaire.results.summary.quality.of.life.impairment': 'Einschränkung der Lebensqualität',
  'ibd.questionnaire.results.summary.score.conclusions': 'Auswertung des Scores',
  'ibd.questionnaire.results.week': 'Woche {week}',
  'ibd.questionnaire.results.worsened': 'verschlechtert',
  'questionnaire.other.notFiltered': 'Die App filtert nur heraus, was oben angekreuzt ist. Auf alles andere achte bitte selbst.',
  'questionnaire.other': 'Andere',
  'questionnaires.v3.disclaimer.redbutton': 'Verstanden',
  'questionnaires.v3.disclaimer.title': 'Wichtiger Hinweis',
  'questionnaires.v3.incomplete.message': 'Bitte beantworte noch diese Frage. Danach kannst du alles abschicken.',
  'questionnaires.v3.incomplete.title': 'Eine Antwort fehlt noch',
  'questionnaires.v3.Main.Intro.greenbutton': 'Weiter',
  'questionnaires.v3.Main.Intro.Header': 'Fragebogen',
  'questionnaires.v3.question.error.abovemax': 'Der eingetragene Wert übersteigt das Maximum von {maximum}',
  'questionnaires.v3.question.error.belowmin': 'Der eingetragene Wert liegt unter dem Minimum von {minimum}',
  'questionnaires.v3.question.error.notSaved':
    'Deine Antwort ist noch nicht gespeichert. Prüfe deine Verbindung und tippe noch einmal auf "Weiter", jetzt oder etwas später.',
  'questionnaires.v3.question.error.notWhole': 'Schreib eine ganze Zahl, wenn nötig gerundet.',
  'questionnaires.v3.question.general.screen.backbutton': 'Zurück',
  'questionnaires.v3.question.general.screen.isimportant.info': 'Wichtige Frage für das Programm',
  'questionnaires.v3.question.general.screen.isrequired.info': 'Verpflichtende Frage',
  'questionnaires.v3.question.general.screen.nextbutton': 'Weiter',
  'questionnaires.v3.question.general.screen.scroll.more': 'Scrolle für mehr',
  'questionnaires.v3.question.unanswered': 'noch keine Antwort',
  'questionnaires.v3.questionnaire.outro.general.Header': 'Fragebogen',
  'questionnaires.v3.questionnaire.outro.general.title': 'Fragebogen [color=primary]erfolgreich abgeschlossen![/color]',
  'questionnaires.v3.questionnaire.outro.without.results.Header': 'Fragebogen',
  'questionnaires.v3.questionnaire.outro.without.results.title': 'Fragebogen [color=primary]erfolgreich abgeschlossen![/color]',
  'questionnaires.v3.section.intro.greenbutton': 'Verstanden',
  'questionnaires.v3.section.intro.Header': 'Fragebogen-Block {count} von {total}',
  'questionnaires.v3.section.intro.infotext':
    'Nach jedem Fragebogen-Block hast du die Möglichkeit, deine Antworten erneut zu prüfen und danach verbindlich zu speichern.',
  'questionnaires.v3.section.outro.general.greenbutton': 'Ergebnisse',
  'questionnaires.v3.section.outro.greenbutton': 'Antworten festlegen',
  'questionnaires.v3.section.outro.Header': 'Fragebogen-Block {blockIndex} von {total}',
  'questionnaires.v3.section.outro.text':
    'Nach Abschluss eines Fragebogen-Blocks kannst du die Antworten innerhalb des Blocks nicht mehr ändern! Gehe also gerne bei Bedarf erneut durch die Fragen und überprüfe deine Antworten auf Richtigkeit.',
  'questionnaires.v3.section.outro.text.default-copy':
    'Vielen Dank für deine Ehrlichkeit und Geduld!\n\nDu erhältst im nächsten Schritt die Auswertung des Fragebogens.\n\nDu kannst deine Ergebnisberichte jederzeit über das [b]Tool Kit[/b] erneut aufrufen und vergleichen.',
  'questionnaires.v3.section.outro.text.IG-copy':
    'Vielen Dank für deine Ehrlichkeit und Geduld! Du erhältst im nächsten Schritt die Auswertung des Fragebogens.\n\nDu kannst deine Ergebnisberichte jederzeit über das [b]Tool Kit[/b] bzw. über die [b]Fragebogen-Karte[/b] auf der Programmseite erneut aufrufen und vergleichen.\n\nDeinen Gutschein bekommst du per Mail, wenige Tage nachdem du den Fragebogen abgeschlossen hast.',
  'questionnaires.v3.section.outro.title':
    'Fragebogen-Block abgeschlossen! Möchtest du deine [color=primary]Antworten verbindlich festlegen?[/color]',
  'questionnaires.v3.section.outro.whitebutton': 'Antworten erneut prüfen',
  'questionnaires.v3.section.outro.without.results.greenbutton': 'Fragebogen abschließen',
  'questionnaires.v3.section.outro.without.results.text.default':
    'Vielen Dank für deine Ehrlichkeit und Geduld!\n\nDeinen Gutschein bekommst du per Mail, wenige Tage nachdem du den Fragebogen abgeschlossen hast.',
  'questionnaires.v3.section.outro.without.results.text.onboarding-IG':
    'Vielen Dank für deine Ehrlichkeit und Geduld!\n\nNach Abschluss der Registrierung kannst du dir jederzeit deine Ergebnisberichte über das [b]Tool Kit[/b] bzw. über die [b]Fragebogen-Karte[/b] auf der Programmseite aufrufen und vergleichen.\n\nDeinen Gutschein bekommst du per Mail, wenige Tage nachdem du den Fragebogen abgeschlossen hast.',
  'questionnaires.v3.section.overview.greenbutton': 'Start',
  'questionnaires.v3.section.overview.Header': 'Fragebogen',
  'questionnaires.v3.section.overview.infotext':
    'Die Reihenfolge der Fragebogen-Blöcke ist festgelegt. Nach jedem Block hast du die Möglichkeit, deine Antworten des Blocks erneut zu prüfen.',
  'questionnaires.v3.section.overview.modal.header': 'Übersicht',
  'questionnaires.v3.section.overview.modal.title': 'Dein aktueller [color=primary]Fortschritt[/color] ',
  'questionnaires.v3.section.overview.reentry.greenbutton': 'Weiter',
  'questionnaires.v3.section.overview.reentry.Header': 'Fragebogen',
  'questionnaires.v3.section.overview.reentry.title': '[color=primary]Willkommen zurück[/color], schließe jetzt deinen Fragebogen ab.',
  'questionnaires.v3.section.overview.reentrytext': 'Hier siehst du, welche Fragebogen-Blöcke du schon abgeschlossen hast:',
  'questionnaires.v3.section.overview.text': 'Diese Inhalte erwarten dich in unserem Fragebogen:',
  'questionnaires.v3.section.overview.title': '[color=primary]Aufbau[/color] des Fragebogens',
  'questionnaires.v3.section.pausequestionnaire.success.notification.text':
    'Deine bisherigen Antworten im Fragebogen wurden erfolgreich gespeichert!',
  'questionnaires.v3.section.pausequestionnaire.success.notification.title': 'Fortschritt gespeichert!',
};
