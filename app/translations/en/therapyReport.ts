export const therapyReport = {
  'therapyReport.dashboard.buttonSubtitle': 'Your therapy progress at a glance',
  'therapyReport.dashboard.buttonTitle': 'Therapy Report (PDF)',
  'therapyReport.dashboard.header': 'THERAPY REPORT DOWNLOAD',
  'therapyReport.dashboard.infoModal.description':
    'Your therapy report makes it easy to follow your progress at any time. The report is updated automatically after each completed questionnaire and is ready for you to download.',
  'therapyReport.dashboard.infoModal.title': 'Your progress at a glance',
  'therapyReport.error.text':
    'The therapy report could not be downloaded. Please check your internet connection and the free storage on your device, then try again.',
  'therapyReport.error.title': 'Download failed',
  'therapyReport.info.benefits.b1': 'Program information',
  'therapyReport.info.benefits.b2': 'Symptom report',
  'therapyReport.info.benefits.b3': 'Development of collected scores (e.g. symptom severity, quality of life)',
  'therapyReport.info.benefits.title': 'Among other things, your therapy report contains:',
  'therapyReport.info.button.download': 'Download PDF',
  'therapyReport.info.button.downloading': 'Downloading...',
  'therapyReport.info.description1': 'The report will be updated automatically after each filled questionnaire.',
  'therapyReport.info.description2':
    "You can download, save, or print it at any time—it's also useful for sharing your progress with others, such as your doctor.",
  'therapyReport.info.title': 'Download therapy report',
};
