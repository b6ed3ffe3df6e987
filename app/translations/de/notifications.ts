export const notifications = {
  'notifications.category.achievements': 'Erfolge',
  'notifications.category.content': 'Inhalte',
  'notifications.category.program': 'Programm',
  'notifications.category.reminders': 'Erinnerungen',
  'notifications.onlyWhileOpen':
    'Erinnerungen kommen nur, solange Kelvo offen ist, sonst erst beim nächsten Öffnen. Für Medikamente stell dir bitte einen Wecker.',
  'notifications.preferences.description': 'Stelle ein, welche Benachrichtigungen du erhalten möchtest.',
  'notifications.preferences.disableAll': 'Alle Benachrichtigungen deaktivieren',
  'notifications.preferences.enableAll': 'Alle Benachrichtigungen aktivieren',
  'notifications.preferences.resetError': 'Die Einstellungen konnten nicht zurückgesetzt werden. Bitte versuche es noch einmal.',
  'notifications.preferences.resetMessage': 'Möchtest du alle Benachrichtigungseinstellungen auf die Standardwerte zurücksetzen?',
  'notifications.preferences.resetTitle': 'Auf Standardwerte zurücksetzen',
  'notifications.preferences.resetToDefaults': 'Auf Standardwerte zurücksetzen',
  'notifications.preferences.title': 'Benachrichtigungseinstellungen',
  'notifications.preferences.toggleAllError':
    'Die Benachrichtigungseinstellungen konnten nicht aktualisiert werden. Bitte versuche es noch einmal.',
  'notifications.preferences.updateError':
    'Die Benachrichtigungseinstellung konnte nicht aktualisiert werden. Bitte versuche es noch einmal.',
  'notifications.refused':
    'Dein Gerät zeigt keine Benachrichtigungen von Kelvo, auch keine Erinnerungen. Du kannst sie in den Einstellungen deines Browsers oder deines Handys erlauben.',
  'notifications.unavailable':
    'Hier kann Kelvo dich nicht erinnern. Auf dem iPhone geht es, wenn du die App zum Home-Bildschirm hinzufügst, und nur, solange sie dort offen ist.',
  'reminders.add': 'Erinnerung hinzufügen',
  'reminders.at': 'um',
  'reminders.default.goodMorningTrackYourBreakfastNow': 'Guten Morgen! Trage nun dein Frühstück ein ',
  'reminders.default.trackYourDinner': 'Trage dein Abendessen ein',
  'reminders.default.trackYourLunch': 'Trage dein Mittagessen ein',
  'reminders.delete.text': 'Sie erinnert dich dann nicht mehr.',
  'reminders.delete.title': 'Erinnerung löschen?',
  'reminders.doNotRemindMeIfIHaveEnteredTrackingDataWithinTwoHoursOfTheReminderOccuring':
    'Erinnere mich nicht, falls ich innerhalb von zwei Stunden vor dem eingestellten Zeitpunkt eingetragen habe',
  'reminders.everyDatAt%@': 'Jeden Tag um {timeDescription}',
  'reminders.reminderNamePlaceholder.Placeholder': 'Name, z.B. Abendessen eintragen',
  'reminders.remindersSettings': 'Erinnerung',
  'reminders.smartReminder': 'Smarte Erinnerung',
  'reminders.unnamed': 'Erinnerung',
  'reminders.weekdaysAt%@': 'An Wochentagen um {timeDescription}',
};
