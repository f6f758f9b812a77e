export const CONTENT_LIMIT = 100;

/** `files` are the `filePath`s of the uploaded photos. */
export type SupportRequest = { type: string; content: string; contactTel: string; files: string[] };

const required = [
  ['type', 'combined_please_select_problem_type'],
  ['content', 'combined_please_select_problem_description'],
  ['contactTel', 'combined_please_select_contact_number'],
] as const;

/** The text key that asks for the first empty field. */
export const missingField = (request: SupportRequest) => required.find(([field]) => request[field] === '')?.[1];
