export const onboarding = {
  'modal.newpolicies.checkbox.privacypolicy.10.1.subtext':
    '[i]Hinweis: Diese Einwilligung ist verpflichtend für die weitere Nutzung von Kelvo.[/i]',
  'modal.newpolicies.checkbox.privacypolicy.10.1.title':
    'Ich habe die neue [link]Datenschutzerklärung[/link] gelesen und stimme der dort beschriebenen Verarbeitung meiner personenbezogenen Daten wie Name, Alter, Geschlecht und meinen beispielsweise zu Beschwerden und Körpermessdaten gemachten Angaben zur Nutzung der Leistung von Kelvo zu (vgl. Ziffer 10.1 der Datenschutzerklärung).\n\nDu kannst deine hier getätigte Einwilligungen jederzeit in deinen Profileinstellungen widerrufen.',
  'modal.newpolicies.checkbox.privacypolicy.10.2.subtext': '[i]Hinweis: Diese Einwilligung ist freiwillig.[/i]',
  'modal.newpolicies.checkbox.privacypolicy.10.2.title':
    'Ich erlaube die Verarbeitung meiner Nutzungsdaten zum Zwecke der dauerhaften Gewährleistung der technischen Funktionsfähigkeit, der Nutzungsfreundlichkeit und der Weiterentwicklung von Kelvo. Dies umfasst auch die Analyse meiner Nutzungsdaten in pseudonymisierter Form ([link]vgl. Ziffer 10.2 der Datenschutzerklärung[/link])',
  'modal.newpolicies.checkbox.termsofuse.subtext':
    '[i]Hinweis: Diese Einwilligung ist verpflichtend für die weitere Nutzung von Kelvo.[/i]',
  'modal.newpolicies.checkbox.termsofuse.title': 'Ich habe die neuen [link]Nutzungsbedingungen[/link] gelesen und akzeptiere sie.',
  'modal.newpolicies.greenbutton': 'Verstanden',
  'modal.newpolicies.header': 'Update',
  'modal.newpolicies.info': 'Bitte akzeptiere die folgenden Änderungen, bevor es weitergeht.',
  'modal.newpolicies.title':
    'Die [color=primary]Nutzungsbedingungen[/color] und [color=primary]Datenschutzerklärung[/color] wurden aktualisiert!',
  'modal.privacy.policy.title': 'Die [color=primary]Datenschutzerklärung[/color] wurden aktualisiert!',
  'modal.terms.of.use.title': 'Die [color=primary]Nutzungsbedingungen[/color] wurden aktualisiert!',
  'onboarding.automatic.logout.explanation.message':
    'Aufgrund von Sicherheitsanforderungen müssen Nutzende digitaler Gesundheitsanwendungen nach 30 Minuten Inaktivität sowie dem aktiven Schließen der Anwendung ausgeloggt werden.',
  'onboarding.automatic.logout.explanation.title': 'Warum muss ich mich wieder einloggen?',
  'onboarding.common.no': 'Nein',
  'onboarding.common.yes': 'Ja',
  'onboarding.more.debug': 'Debug',
  'onboarding.more.deleteAccount': 'Account löschen',
  'onboarding.more.deletingAccount': 'Dein Account wird gelöscht',
  'onboarding.more.imprint': 'Impressum',
  'onboarding.more.rateKelvo': 'Bewerte Kelvo im App Store!',
  'onboarding.register.password.error.message':
    'Das Passwort muss mindestens 12 Zeichen lang sein und mindestens einen Großbuchstaben, einen Kleinbuchstaben, eine Zahl sowie mindestens eins dieser Sonderzeichen !@#£$%^&* beinhalten.',
};
