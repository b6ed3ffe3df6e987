export const therapyReport = {
  'therapyReport.dashboard.buttonSubtitle': 'Dein Therapiefortschritt auf einen Blick',
  'therapyReport.dashboard.buttonTitle': 'Therapiebericht (PDF)',
  'therapyReport.dashboard.header': 'THERAPIEBERICHT HERUNTERLADEN',
  'therapyReport.dashboard.infoModal.description':
    'Mit deinem Therapiebericht kannst du deine Fortschritte jederzeit leicht nachverfolgen. Der Bericht wird automatisch nach jedem ausgefüllten Fragebogen aktualisiert und steht dir zum Herunterladen bereit.',
  'therapyReport.dashboard.infoModal.title': 'Deine Fortschritte im Überblick',
  'therapyReport.error.text':
    'Der Therapiebericht konnte nicht heruntergeladen werden. Bitte überprüfe deine Internetverbindung und den freien Speicherplatz auf deinem Gerät und versuche es erneut.',
  'therapyReport.error.title': 'Download fehlgeschlagen',
  'therapyReport.info.benefits.b1': 'Programminformationen',
  'therapyReport.info.benefits.b2': 'Symptombericht',
  'therapyReport.info.benefits.b3': 'Entwicklung der erhobenen Scores (z.B. Symptomschwere, Lebensqualität)',
  'therapyReport.info.benefits.title': 'Dein Therapiebericht enthält u.a.:',
  'therapyReport.info.button.download': 'PDF herunterladen',
  'therapyReport.info.button.downloading': 'Wird heruntergeladen...',
  'therapyReport.info.description1': 'Der Bericht wird nach jedem ausgefüllten Fragebogen automatisch aktualisiert.',
  'therapyReport.info.description2':
    'Du kannst ihn jederzeit herunterladen, speichern oder ausdrucken. So kannst du deine Fortschritte auch mit anderen teilen, zum Beispiel mit deiner Ärztin oder deinem Arzt.',
  'therapyReport.info.title': 'Therapiebericht herunterladen',
};
