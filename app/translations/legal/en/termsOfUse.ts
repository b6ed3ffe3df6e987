/*
 * Provides the English terms of use as a single Markdown string, with the manufacturer's details
 * filled in from the same maker object that the German terms use. The string is exported directly,
 * with no conversion step afterwards, so what stands in the template is what a consumer receives.
 * It follows the German terms clause by clause, unlike the two privacy policies, whose sections
 * differ. Figures that appear in both languages, such as the minimum age of 18, the 14 days for
 * withdrawal and refund and the four weeks' notice, therefore have to be changed in both places.
 */
import { maker } from '../maker';

/**
 * Don't copy the "|" markers over from the German text: nothing replaces them here, so they would
 * show up in the words. Section headings put a plain space after the number where the German ones
 * have a tab, so code that splits number and title has to accept both. The country is written out
 * after the maker's city because the German clause 1.1 leaves it out; adding it to the city value
 * would make it appear twice here. Clause 2.4 promises notice and a request for consent before a
 * change applies, so an edit that alters the meaning affects existing users as well.
 */
export const termsOfUse = `# Terms of Use Kelvo

### 1 General

1.1 ${maker.name}, ${maker.street}, ${maker.city}, Germany (hereinafter “we”) offers digital applications for people with diseases of the digestive system with the Kelvo app: Kelvo for IBS, Kelvo for IBD and Kelvo for Reflux and Functional Dyspepsia.

1.2 The applications are medical devices. Use them only as described in the instructions for use of the respective application.

1.3 Kelvo does not replace medical treatment. Do not make medical decisions based on the contents of the app alone, and call the emergency services at 112 immediately in an emergency.

### 2 Scope, conclusion of contract and amendment

2.1 These terms of use apply to every use of the app. Deviating terms apply only if we have expressly agreed to them.

2.2 You can use Kelvo if you are at least 18 years old. The instructions for use state further requirements for individual applications.

2.3 The contract is concluded when you complete your registration and we activate your account. You can read these terms of use in the app at any time.

2.4 We may change these terms of use if the legal situation, the technology or our services change and the change is reasonable for you. We inform you in the app and ask for your consent before the change applies to you.

### 3 Exclusion from use

3.1 You must not use an application if one of the contraindications stated in its instructions for use applies to you.

3.2 We may block your account if you seriously or repeatedly violate these terms of use. We give you the opportunity to comment beforehand, unless the protection of others requires immediate action.

### 4 Scope of services

4.1 Kelvo comprises a journal for complaints and nutrition with evaluations, a personal program over twelve weeks, questionnaires with reports, as well as recipes and further content. Which functions are available to you depends on your application.

4.2 We continue to develop Kelvo and may change functions as long as the agreed purpose of the application is preserved.

4.3 We endeavour to keep Kelvo available at all times. Maintenance work and disruptions for which we are not responsible may temporarily restrict its use. While the app is open, you can also make your journal entries without an internet connection.

### 5 Fee-based services

5.1 If Kelvo was prescribed to you as a digital health application, your health insurance bears the costs for the prescribed period. You do not incur any costs.

5.2 If we offer services for a fee, we tell you the price, the term and the method of payment before you order. We do not charge you anything without your express order.

5.3 You bear the costs of your internet connection yourself.

### 6 Right of withdrawal

6.1 If you order a fee-based service, you can withdraw from the contract within 14 days without giving reasons. The period begins on the day the contract is concluded.

6.2 A clear statement is sufficient for the withdrawal, for example by e-mail to ${maker.contactEmail}. To meet the deadline it is sufficient that you send the statement before it expires.

6.3 We refund all payments within 14 days of receiving your withdrawal, using the same means of payment that you used.

### 7 Rights and duties of the user

7.1 You receive the simple, non-transferable right to use Kelvo for your own purposes for the duration of the contract.

7.2 You undertake

- to provide correct information when registering,
- to keep your password and your recovery code secret,
- not to let anyone else use your account,
- to keep the app and your operating system up to date,
- to observe the safety information in the instructions for use,
- not to send any content that violates the rights of others,
- not to modify the app or circumvent its protective measures.

7.3 If you suspect that someone else is using your account, please change your password immediately and inform us at ${maker.supportEmail}.

### 8 Rights in the content

8.1 Texts, pictures, audio recordings, videos and recipes in the app are protected by copyright. You may use them for yourself, but not reproduce, publish or pass them on.

8.2 Your own entries belong to you. You can export them at any time and share them with others.

### 9 Liability

9.1 We are liable without limitation for intent and gross negligence, for injury to life, body and health, and under the German Product Liability Act.

9.2 In the case of simple negligence, we are liable only if we breach a duty on whose fulfilment you may regularly rely, and only for the foreseeable damage that is typical of the contract.

9.3 These rules also apply to our employees and agents.

### 10 Term, termination and repayment

10.1 The contract runs for an indefinite period. Fee-based or prescribed services end with the agreed period without you having to give notice.

10.2 You can end the contract at any time by deleting your account in the app. We can terminate it with four weeks' notice, but not during a paid or prescribed period.

10.3 The right to terminate for good cause remains unaffected. If you terminate for a reason for which we are responsible, we refund the fee for the remaining time.

### 11 Other provisions

11.1 German law applies. Consumer protection regulations of the country in which you live remain unaffected.

11.2 We are neither willing nor obliged to participate in dispute resolution proceedings before a consumer arbitration board.

11.3 If a provision is invalid, the remaining provisions remain valid.
`;
