/** The automatic reply to a user's first message of the day. */
export const automaticReplies = {
  de: 'Danke, deine Nachricht ist angekommen. Wir antworten innerhalb von 24 Stunden. Bei starken Beschwerden warte bitte nicht auf uns: Ruf deine Arztpraxis an, im Notfall die 112.',
  en: 'Thank you, your message has arrived. We answer within 24 hours. If your symptoms are severe, please don’t wait for us: call your doctor, or 112 in an emergency.',
};
