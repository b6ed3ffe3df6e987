export const chat = {
  'chat.chats': 'Chats',
  'chat.chatWith': 'Chat mit',
  'chat.initial.buttonText': 'Unterhaltung beginnen',
  'chat.initial.text':
    'Benötigst du Unterstützung? Schreib uns eine Nachricht, und unser technischer Kundensupport antwortet dir innerhalb von 24 Stunden.',
  'chat.initial.title': 'Willkommen zum Kelvo Chat',
  'chat.overlay.header': 'Wir sind für dich da',
  'chat.overlay.text': 'Schreib uns eine Nachricht, und unser technischer Kundensupport antwortet dir innerhalb von 24 Stunden.',
  'chat.overlay.title': 'Chatte mit uns',
  'chat.typeSomething': 'Schreibe etwas...',
};
