export const diseaseMonitoring = {
  'disease.monitoring.intro.greenbutton': 'START',
  'disease.monitoring.intro.header': 'CED-Statuscheck',
  'disease.monitoring.intro.text': 'Bitte beantworte die folgenden Fragen, damit wir dich passend unterstützen können.',
  'disease.monitoring.Intro.title': 'Überprüfe deine aktuelle  [color=primary]Krankheitsaktivität[/color]',
  'disease.monitoring.outcome.md1.message':
    'Deine Angaben deuten darauf hin, dass bei dir eine erhöhte Krankheitsaktivität besteht.\n\n[b]Bitte lasse dies ärztlich überprüfen.[/b]',
  'disease.monitoring.outcome.md1.title': 'Achtung: [color=#EC7EB0]Erhöhte Krankheitsaktivität![/color]',
  'disease.monitoring.outcome.md2.message':
    'Deine Angaben deuten darauf hin, dass deine Krankheitsaktivität noch immer erhöht ist.\n\n[b]Bitte lasse dies ärztlich abklären.[/b]',
  'disease.monitoring.outcome.md2.title': 'Achtung:  [color=#EC7EB0]Krankheitsaktivität weiterhin erhöht[/color]',
  'disease.monitoring.outcome.md3.message':
    'Deine Angaben deuten darauf hin, dass deine Krankheitsaktivität gesunken ist. Falls du dich dennoch nicht gut fühlst, [b]nimm bitte ärztliche Hilfe in Anspruch.[/b]',
  'disease.monitoring.outcome.md3.title': '[color=#1FA956]Krankheitsaktivität gesunken[/color]',
  'disease.monitoring.outcome.md4.message':
    'Aktuell deuten deine Angaben nicht auf eine Krankheitsaktivität hin. Falls du dich dennoch nicht gut fühlst, [b]nimm bitte ärztliche Hilfe in Anspruch.[/b]\n',
  'disease.monitoring.outcome.md4.title': '[color=primary]Kein Hinweis auf Krankheitsaktivität[/color]',
  'disease.monitoring.outcome.md5.message':
    'Du hast angegeben, dass du dich aktuell in einem ärztlich bestätigten Schub befindest. [b]Wir passen daher deine Programmseite für dich an[/b], um dich auch in dieser schweren Zeit bestmöglich zu unterstützen.',
  'disease.monitoring.outcome.md5.title': '[color=#EC7EB0]Ärztlich bestätigter Schub[/color]',
  'disease.monitoring.outcome.md6.message':
    'Du befindest dich weiterhin im Schub und kannst die [b]Inhalte der Programmseite nach deinen Bedürfnissen nutzen.[/b]',
  'disease.monitoring.outcome.md6.title': '[color=#EC7EB0]Andauernder Schub[/color]',
  'disease.monitoring.outcome.md7.message':
    'Deine Angaben sprechen dafür, dass du wieder in Remission bist. Deswegen haben wir die [b]Programmseite für dich neu personalisiert.[/b]',
  'disease.monitoring.outcome.md7.title': '[color=primary]In Remission[/color]',
  'disease.monitoring.outcome.title': 'Ergebnis',
  'disease.monitoring.outcome.unknown': 'Danke für deine Antworten',
  'disease.monitoring.outcome.whomToCall':
    'Bei viel Blut, starken Schmerzen oder Erbrechen mit prallem Bauch ruf die 112. Bei Fieber, neuem oder mehr Blut im Stuhl, roten, schmerzenden Augen oder einer Schwellung am After ruf heute noch in deiner Praxis an, nachts und am Wochenende in Deutschland die 116 117; trifft mehreres davon zu, geh noch heute in eine Klinik.',
  'disease.monitoring.question.decimal': 'Schreib nur die Zahl ab, die auf deinem Befund steht, zum Beispiel {example}.',
  'disease.monitoring.question.example': 'z. B. {example}',
  'disease.monitoring.question.integer': 'Schreib eine ganze Zahl.',
  'disease.monitoring.question.range': 'Schreib eine ganze Zahl von {minimum} bis {maximum}.',
  'disease.monitoring.question.unit': 'Einheit',
  'ibd.cd.name': 'Morbus Crohn',
  'ibd.disease.pre_title': 'Kelvo für',
  'ibd.flare_up.description': 'Du bist im **schub-modus**',
  'ibd.post_flare_up.description': 'Du bist im **post-schub-modus**',
  'ibd.uc.name': 'Colitis ulcerosa',
};
