export const diseaseMonitoring = {
  'disease.monitoring.intro.greenbutton': 'START',
  'disease.monitoring.intro.header': 'IBD Disease Monitoring',
  'disease.monitoring.intro.text': 'Please answer the following questions so that we can provide you with appropriate assistance.',
  'disease.monitoring.Intro.title': 'Check your current [color=primary]disease activity[/color]',
  'disease.monitoring.outcome.md1.message':
    'Your disease monitoring information indicates that you have increased disease activity. \n\n[b]Please have this checked by a doctor.[/b]',
  'disease.monitoring.outcome.md1.title': 'Caution: [color=#EC7EB0]Increased disease activity![/color]',
  'disease.monitoring.outcome.md2.message':
    'Your disease monitoring information indicates that you still have increased disease activity. \n\n[b]Please have this checked by a doctor.[/b]',
  'disease.monitoring.outcome.md2.title': 'Caution:  [color=#EC7EB0]Disease activity is still increased[/color]',
  'disease.monitoring.outcome.md3.message':
    'Your disease monitoring information indicates that your disease activity has decreased. If you still do not feel well, [b]please seek medical help.[/b]',
  'disease.monitoring.outcome.md3.title': '[color=primary]Decreased disease activity[/color]',
  'disease.monitoring.outcome.md4.message':
    'Currently, your information does not indicate disease activity. If you still do not feel well, [b]please seek medical help.[/b]',
  'disease.monitoring.outcome.md4.title': '[color=primary]No evidence of disease activity[/color]',
  'disease.monitoring.outcome.md5.message':
    'You have indicated that you are currently in a medically confirmed flare up. [b]We will therefore adapt your program page for you[/b] to provide you with the best possible support during this difficult time.',
  'disease.monitoring.outcome.md5.title': '[color=#EC7EB0]Medical confirmed flare up[/color]',
  'disease.monitoring.outcome.md6.message':
    'You are still in a flare up and you can use the [b]contents of the program page according to your needs.[/b]',
  'disease.monitoring.outcome.md6.title': '[color=#EC7EB0]Ongoing flare up[/color]',
  'disease.monitoring.outcome.md7.message':
    'Your answers suggest that you are back in remission. We have re-personalized the program page for you and [b]unlocked new matching content.[/b]',
  'disease.monitoring.outcome.md7.title': '[color=primary]In Remission[/color]',
  'disease.monitoring.outcome.title': 'Results',
  'disease.monitoring.outcome.unknown': 'Thank you for your answers',
  'disease.monitoring.outcome.whomToCall':
    'With a lot of blood, severe pain, or vomiting and a tight belly, call 112. With fever, new or more blood in your stool, red eyes that hurt or a swelling at your anus, call your doctor today; at night and at weekends, call 116 117 in Germany; if you have several of these, go to a hospital today.',
  'disease.monitoring.question.decimal': 'Copy just the number from your result, for example {example}.',
  'disease.monitoring.question.example': 'e.g. {example}',
  'disease.monitoring.question.integer': 'Write a whole number.',
  'disease.monitoring.question.range': 'Write a whole number from {minimum} to {maximum}.',
  'disease.monitoring.question.unit': 'Unit',
  'ibd.cd.name': "Crohn's disease",
  'ibd.disease.pre_title': 'Kelvo for',
  'ibd.flare_up.description': 'You are in **flare up mode**',
  'ibd.post_flare_up.description': 'You are in **post flare up mode**',
  'ibd.uc.name': 'Ulcerative Colitis',
};
