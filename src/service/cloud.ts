import { form, get, is } from './row';

/** A device at an outside cloud. */
export type CloudDevice = {
  uuid: string;
  name?: string;
  /** -1 when the cloud doesn't know. */
  online?: number;
  /** The service's inner id, once it is registered. */
  deviceId?: string;
  structName?: string;
  /** Its children are added one by one. */
  canSplit?: boolean;
  /** Once it is in the home. */
  homeDeviceId?: string;
  pageType?: string;
};

/** With `needAuth` the user first signs in at `authUrl`. */
export type CloudDeviceAddList = { lst?: CloudDevice[]; needAuth?: boolean; authUrl?: string; canAuth?: boolean; canDel?: boolean };

export type CloudDeviceRegForm = {
  uuid: string;
  deviceId?: string;
  name: string;
  structId?: string;
  structName?: string;
  /** The types to choose from, by id. */
  changeAppDeviceTypeMap?: Record<string, string>;
  appDeviceTypeId?: string;
  appDeviceTypeName?: string;
  needAuthCode4Add?: boolean;
  /** It may be added. */
  canNetML?: boolean;
  canDel?: boolean;
};

export const cloud = {
  getCloudDeviceAddListDTO: get('/{urlPrefix}/getDeviceAddListDTO', '{urlPrefix} init=', {
    result: 'plain',
    loading: true,
    answer: is<CloudDeviceAddList | undefined>,
  }),
  getAuthRedirectUri: get('/{urlPrefix}/getAuthRedirectUri', '{urlPrefix}', {
    result: 'plain',
    loading: true,
    answer: is<string | undefined>,
  }),
  delCloudAuth: form('/{urlPrefix}/delCloudAuth', '{urlPrefix}'),
  getRegCloudDeviceForm: get('/{urlPrefix}/getRegDeviceFormV2', '{urlPrefix} uuid parentInnerDeviceId=', {
    result: 'plain',
    answer: is<CloudDeviceRegForm>,
  }),
  regCloudDevice: form('/{urlPrefix}/regDeviceV2', '{urlPrefix} uuid structId name appDeviceTypeId= parentInnerDeviceId= authCode='),
  getChildDevices: get('/{urlPrefix}/getChildDevices', '{urlPrefix} uuid', {
    result: 'plain',
    loading: true,
    answer: is<{ children?: CloudDevice[] } | undefined>,
  }),
};
