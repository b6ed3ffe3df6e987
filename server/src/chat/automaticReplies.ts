/** The automatic reply to a user's first message of the day. */
export const automaticReplies = {
  de: 'Danke, deine Nachricht ist angekommen. Wir antworten montags bis freitags, meist am selben Tag. Bei starken Beschwerden warte bitte nicht auf uns: Ruf deine Arztpraxis an, im Notfall die 112.',
  en: 'Thank you, your message has arrived. We answer from Monday to Friday, mostly on the same day. If your symptoms are severe, please don’t wait for us: call your doctor, or 112 in an emergency.',
};
