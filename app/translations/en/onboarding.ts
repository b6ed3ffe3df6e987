export const onboarding = {
  'modal.newpolicies.checkbox.privacypolicy.10.1.subtext': '[i]Note: This consent is mandatory for the further use of Kelvo.[/i]',
  'modal.newpolicies.checkbox.privacypolicy.10.1.title':
    'I\u00a0have\u00a0read\u00a0the\u00a0new [link]Privacy\u00a0Policy[/link] and\u00a0agree\u00a0to\u00a0the\u00a0processing\u00a0of\u00a0my\u00a0personal\u00a0data\u00a0as\u00a0described\u00a0there\u00a0for\u00a0the\u00a0use\u00a0of\u00a0the\u00a0services\u00a0of\u00a0Kelvo\u00a0(see\u00a0section\u00a010.1\u00a0of\u00a0the\u00a0privacy\u00a0policy).',
  'modal.newpolicies.checkbox.privacypolicy.10.2.subtext': '[i]Note: This consent is voluntary.[/i]',
  'modal.newpolicies.checkbox.privacypolicy.10.2.title':
    'I\u00a0authorize\u00a0the\u00a0processing\u00a0of\u00a0my\u00a0usage\u00a0data\u00a0for\u00a0the\u00a0purpose\u00a0of\u00a0permanently\u00a0ensuring\u00a0the\u00a0technical\u00a0functionality,\u00a0user-friendliness,\u00a0and\u00a0further\u00a0development\u00a0of\u00a0Kelvo.\u00a0This\u00a0also\u00a0includes\u00a0the\u00a0transfer\u00a0of\u00a0usage\u00a0data\u00a0to\u00a0analysis\u00a0service\u00a0providers\u00a0that\u00a0contain\u00a0technical\u00a0information\u00a0[link](see\u00a0section\u00a010.2\u00a0of\u00a0the\u00a0privacy\u00a0policy[/link]).',
  'modal.newpolicies.checkbox.termsofuse.subtext': '[i]Note: This consent is mandatory for the continued use of Kelvo.[/i]',
  'modal.newpolicies.checkbox.termsofuse.title':
    'I\u00a0have\u00a0read\u00a0the\u00a0new [link]Terms\u00a0of\u00a0Use[/link]\u00a0and\u00a0accept\u00a0them.',
  'modal.newpolicies.greenbutton': 'Understood',
  'modal.newpolicies.header': 'Update',
  'modal.newpolicies.info': 'Please accept the changes before continuing.',
  'modal.newpolicies.title': 'We have updated our [color=primary]terms of use[/color] and [color=primary]privacy policy[/color]!',
  'modal.privacy.policy.title': 'We have updated our [color=primary]privacy policy[/color]!',
  'modal.terms.of.use.title': 'We have updated our [color=primary]terms of use[/color]!',
  'onboarding.automatic.logout.explanation.message':
    'Due to security requirements, users of digital health applications must log out after 30 minutes of inactivity and after actively closing the application.',
  'onboarding.automatic.logout.explanation.title': 'Why do I have to log in again?',
  'onboarding.common.no': 'No',
  'onboarding.common.yes': 'Yes',
  'onboarding.more.debug': 'Debug',
  'onboarding.more.deleteAccount': 'Delete Account',
  'onboarding.more.deletingAccount': 'Deleting account',
  'onboarding.more.imprint': 'Imprint',
  'onboarding.more.rateKelvo': 'Rate Kelvo on the App Store!',
  'onboarding.register.password.error.message':
    'Passwords must be at least 12 characters and must have one upper case letter, one lower case letter, one number and one of these characters !@#£$%^&*',
};
