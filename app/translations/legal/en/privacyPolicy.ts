import { maker } from '../maker';

/** Not a translation of the German text: the sections that the German screens refer to have other contents here. */
export const privacyPolicy = `# Privacy Policy Kelvo

Your health is personal. We collect as little data as possible, protect it with state-of-the-art technology and use it only for the purposes described below.

This privacy policy applies to the Kelvo app with the applications Kelvo for IBS, Kelvo for IBD and Kelvo for Reflux and Functional Dyspepsia. It explains which personal data we process, why we process it, and which rights you have under the General Data Protection Regulation (GDPR).

1. Controller and data protection officer

1.1 The controller for the processing of your data is ${maker.name}, ${maker.street}, ${maker.city}, Germany, phone ${maker.phone}, e-mail ${maker.contactEmail}.

1.2 If you have questions about data protection, please contact our data protection officer at the address above or write to [${maker.privacyEmail}](mailto:${maker.privacyEmail}).

2. Data processed when you download the app

When you download the app from an app store, the operator of the store processes data such as your customer number, the time of the download and the identifier of your device. We have no influence on this processing and do not receive this data. Please refer to the privacy information of the store you use.

3. Data processed when you use the app

3.1 Data transmitted automatically

Each request that the app sends to our servers contains information that is technically necessary to answer it and to protect our systems against attacks:

- IP address
- date, time and time zone of the request
- type and destination of the request
- status of the answer and amount of data transferred
- operating system and type of device
- version and language of the app

We process this data on the basis of Art. 6 (1) (b) and (f) GDPR. We delete IP addresses after seven days at the latest, unless we need them to investigate an attack.

3.2 Data you provide for your account

To create your account we need your name or a nickname, your e-mail address and a password. Of the password we store only a check value from which it cannot be recovered. If you take part in a study, we also ask for your mobile phone number. If you log in with your health ID, we receive its identifier and the name of your health insurance.

If you log in with a biometric method, your biometric features remain on your device. We only receive the confirmation that you have identified yourself successfully. To protect your account, we store an authentication token and a device key on your device.

3.3 Health data

Kelvo supports you in understanding and relieving your complaints. For this purpose we process the information you enter about your diagnosis, symptoms, nutrition, medication, well-being and body weight, and your answers to our questionnaires. This is health data within the meaning of Art. 9 GDPR. We process it only with your explicit consent as described in section 10.

3.4 Support

When you contact us through the chat or by e-mail, we process your message and your contact details in order to answer you. We delete the conversation when it is no longer needed and no statutory retention period applies.

3.5 Requests by authorities

If an authority or a court requests information about you, we examine each request individually and disclose data only where the law obliges us to do so.

4. Deletion

4.1 We store your data for as long as you have an account. If you delete an entry in your journal, we remove its content and its photos after about 30 days. You can delete your account at any time in the app under “Profile”. We then delete your data without undue delay, and from our backups after 30 days at the latest. The app removes the data on your device.

4.2 We have to keep some data longer, for example for tax reasons or for the surveillance of our medical devices. We block this data until the statutory period ends and do not use it for any other purpose.

5. Transfer of data to third parties

5.1 We do not sell your data and do not pass it on for the advertising purposes of others.

5.2 We use service providers for the operation of our servers, for sending e-mails and text messages, for the support chat and for the analysis of errors. They process data only on our behalf and according to our instructions, on the basis of a contract under Art. 28 GDPR. Health data is processed exclusively within the European Union.

5.3 We transmit data to your health insurance or your physician only if you initiate this yourself, for example by exporting it to your electronic patient record.

6. Links to other offers

Some of our content refers to pages of other providers. Before such a page opens, we inform you that you are leaving our medical device. The respective provider is responsible for the processing of your data on its pages.

7. Security

All data is transmitted in encrypted form, and the database on your device is encrypted as well. Your account is protected by two factors, and we log you out after 30 minutes of inactivity. If you take part in a study, you stay logged in until you log out yourself in your profile. You can contribute to the security of your data yourself:

- keep the operating system and the app up to date
- use a screen lock
- keep your password and your recovery code to yourself

8. E-mail communication and advertising

8.1 We send you e-mails that are necessary for your account, for example to confirm your address or to reset your password. They do not contain health data. Please do not send us health data by e-mail either, but use the chat in the app.

8.2 We send you a newsletter or information about new offers only if you have agreed to this separately. You can unsubscribe at any time with the link in each of these e-mails.

9. Your rights

9.1 You have the right at any time to:

- access your data (Art. 15 GDPR)
- have incorrect data rectified (Art. 16 GDPR)
- have your data erased (Art. 17 GDPR)
- have the processing restricted (Art. 18 GDPR)
- receive your data in a common format (Art. 20 GDPR)
- object to the processing (Art. 21 GDPR)

9.2 You can download a copy of your data yourself in the app under “Profile” and “Export Data”. If your app doesn’t have this item, and for all other requests, a message to our data protection officer is sufficient.

9.3 If you believe that we process your data unlawfully, you can lodge a complaint with a data protection supervisory authority, in particular in the country where you live.

10. Consent to the processing of health data and other personal data

10.1 General

Before you use Kelvo, we ask for your consent. Which consent applies to you depends on how you received access: section 10.2 applies if you use Kelvo on your own account or as part of a study, and section 10.3 applies if Kelvo was prescribed to you as a digital health application.

10.2 Consent outside the use as a digital health application

10.2.1 You agree that we process your personal data such as name, age and gender so that we can provide your account and the content that suits you.

10.2.2 You agree that we process your health data, in particular your entries in the journal and your answers to the questionnaires, in order to show you evaluations and to personalise your program.

10.2.3 You agree that we summarise this data in reports that you can download and share.

10.2.4 If you take part in a study, you agree that we make your data available to the study team in pseudonymised form. Details can be found in the information you received for the study.

10.2.5 If you give us this consent separately, we analyse your usage data in order to find errors and to improve the app. This includes the transfer of usage data that contains technical information to service providers for analysis. This consent is voluntary.

10.3 Consent within the use as a digital health application

10.3.1 You agree that we process your personal data and your health data for the intended use of Kelvo, to demonstrate positive effects on care and to provide evidence in agreements with the statutory health insurance funds, as permitted by section 4 (2) of the German regulation on digital health applications.

10.3.2 If you give us this consent separately, we process your usage data to permanently ensure the technical functionality, the user-friendliness and the further development of Kelvo. This consent is voluntary.

10.4 Withdrawal

You can withdraw each consent at any time with effect for the future, in the app under “Profile” or with a message to our data protection officer. The withdrawal does not affect the lawfulness of the processing carried out before it.

10.5 Consequences of the withdrawal

Without the consent to the processing of your personal data and health data we can no longer offer you Kelvo. We then deactivate your account and delete your data. If you withdraw a voluntary consent, you can continue to use Kelvo without restrictions.

11. Scope

This privacy policy applies to the Kelvo app. It does not apply to our website or to the offers of others. If we change it, we inform you in the app and, where necessary, ask for your consent again.
`;
