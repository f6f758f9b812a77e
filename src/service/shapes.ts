// What answers of many families have in common.

export type Choice = { label: string; value: string };

/** An entry of a list to choose from. */
export type Candidate = {
  uuid: string;
  name: string;
  desc?: string;
  iconIndex?: string;
  roomId?: string;
  structId?: string;
  categoryId?: string;
  selected?: boolean;
  disabled?: boolean;
};

/** What the forms of virtual devices have in common. */
export type VirtualNamed = { deviceId?: string; deviceName?: string; iconIndex?: string; structId?: string; structName?: string };

/** `fileUrl` shows it, `filePath` names it in a form. */
export type UploadedFile = { fileUrl: string; filePath: string };

/** A message to the support. `files` are addresses of pictures. */
export type SupportRecord = { typeName?: string; createTime: string; content: string; files?: string[] };
