export const chat = {
  'chat.chats': 'Chats',
  'chat.chatWith': 'Chat mit',
  'chat.earlierNotLoaded': 'Ältere Nachrichten konnten nicht geladen werden',
  'chat.initial.buttonText': 'Unterhaltung beginnen',
  'chat.initial.text':
    'Benötigst du Unterstützung? Schreib uns eine Nachricht, und unser technischer Kundensupport antwortet dir innerhalb von 24 Stunden.',
  'chat.initial.title': 'Willkommen zum Kelvo Chat',
  'chat.noConnection': 'Keine Verbindung zum Chat',
  'chat.notSent': 'Deine Nachricht wurde nicht gesendet',
  'chat.overlay.header': 'Wir sind für dich da',
  'chat.overlay.text': 'Schreib uns eine Nachricht, und unser technischer Kundensupport antwortet dir innerhalb von 24 Stunden.',
  'chat.overlay.title': 'Chatte mit uns',
  'chat.send': 'Senden',
  'chat.typeSomething': 'Schreibe etwas...',
  'chat.you': 'Du',
};
