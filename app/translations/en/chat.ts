export const chat = {
  'chat.chats': 'Chats',
  'chat.chatWith': 'Chat with',
  'chat.initial.buttonText': 'Start a conversation',
  'chat.initial.text': 'Welcome to our Kelvo chat. Need any support in your journey? Got feedback, thoughts? Chat with us!',
  'chat.initial.title': 'Hi There',
  'chat.overlay.header': 'We are here for you',
  'chat.overlay.text': 'Write us a message and we will be happy to help you.',
  'chat.overlay.title': 'Chat With Us',
  'chat.typeSomething': 'Type something... ',
};
