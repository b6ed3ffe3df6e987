export const appFrame = {
  'appLaunch.expoMandatoryUpdate.error': 'Beim Prüfen auf Updates ist ein Fehler aufgetreten. Bitte versuche es später erneut.',
  'deleteAccount.back': 'Zurück zur App',
  'deleteAccount.cutOff':
    'Du wolltest deinen Account löschen, und der Server hat nicht mehr geantwortet. Vielleicht ist er dort schon gelöscht. Möchtest du ihn jetzt endgültig löschen, auch auf diesem Gerät?',
  'deleteAccount.failed': 'Dein Konto konnte nicht gelöscht werden. Es ist noch alles da.',
  'deleteAccount.retry': 'Erneut versuchen',
  'deleteAccount.unanswered':
    'Der Server hat nicht geantwortet. Vielleicht ist dein Konto dort schon gelöscht, auf diesem Gerät ist noch alles da. Bitte versuche es noch einmal.',
  'loadingScreen.checkingForUpdates': 'Suche nach Updates...',
  'loadingScreen.installingCriticalUpdate': 'Kritisches Update wird installiert...',
  'loadingScreen.yourAppIsBeingConfigured': 'Die App wird für dich konfiguriert',
  'lost.connection.overlay.description': 'Bitte überprüfe deine Verbindung und versuche es später erneut.',
  'lost.connection.overlay.message': 'Keine Verbindung zum Server!',
  'lost.connection.overlay.refresh': 'Erneut versuchen',
  'snackbar.continue': 'Weiter',
  'snackbar.dismiss': 'Zurück',
  'snackbar.moreInformations': 'Informationen',
  'snackbar.youLeftHealthApp': 'Du verlässt gerade unser Medizinprodukt.',
  'tabbar.home': 'Übersicht',
  'tabbar.journal': 'Tagebuch',
  'tabbar.programs': 'Programm',
  'tabbar.recipes': 'Rezepte',
  'toast.lost.connection.message': 'Verlorene Verbindung',
  'toast.lost.connection.title': 'Offline',
  'toast.regained.connection.message': 'Verbindung wiederhergestellt',
  'toast.regained.connection.title': 'Online',
  'storage.damaged.title': 'Ein Teil deiner Daten war beschädigt',
  'storage.damaged.message':
    'Alles, was lesbar war, ist da. Die beschädigte Datei haben wir auf diesem Gerät aufgehoben. Bitte schau nach, ob deine letzten Einträge vollständig sind.',
  'storage.lost.title': 'Dieser Browser hat dein Tagebuch verloren',
  'storage.lost.message':
    'Sein Speicher war beschädigt, und er hat ihn geleert. Melde dich an: Dein Tagebuch kommt dann zurück, soweit es schon übertragen war. Du brauchst dazu deinen Wiederherstellungscode.',
  'storage.notWritten.title': 'Noch nicht gespeichert',
  'storage.notWritten.message':
    'Dieses Gerät nimmt gerade keine Daten an. Bitte lass die App geöffnet und schaffe etwas Speicherplatz. Wir versuchen es weiter.',
};
