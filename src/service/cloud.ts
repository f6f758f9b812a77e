import { form, get } from './row';

export const cloud = {
  getCloudDeviceAddListDTO: get('/{urlPrefix}/getDeviceAddListDTO', '{urlPrefix} init', { result: 'plain', loading: true }),
  getAuthRedirectUri: get('/{urlPrefix}/getAuthRedirectUri', '{urlPrefix}', { result: 'plain', loading: true }),
  delCloudAuth: form('/{urlPrefix}/delCloudAuth', '{urlPrefix}'),
  getRegCloudDeviceForm: get('/{urlPrefix}/getRegDeviceFormV2', '{urlPrefix} uuid parentInnerDeviceId', { result: 'plain' }),
  regCloudDevice: form('/{urlPrefix}/regDeviceV2', '{urlPrefix} uuid structId name appDeviceTypeId parentInnerDeviceId authCode'),
  getChildDevices: get('/{urlPrefix}/getChildDevices', '{urlPrefix} uuid', { result: 'plain', loading: true }),
};
