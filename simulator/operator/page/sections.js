/** The files of the page's sections, in order, one a line. Every export of such a file is a section. */
// prettier-ignore
export const sectionFiles = [
  './accounts.js',
  './codes.js',
  './devices.js',
  './commands.js',
  './phone.js',
  './widgets.js',
  './scanCodes.js',
  './music.js',
  './wallKeys.js',
  './weather.js',
  './recommendations.js',
  './channels.js',
  './faults.js',
  './quirks.js',
  './unanswered.js',
  './log.js',
];
