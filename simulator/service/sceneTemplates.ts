import type { SceneTemplateRow, SceneTimeItem } from '#/service/ai.types';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome } from '../cloud/things';
import { saveForm } from '../scene/form';
import { kinds, recommended, slots, templateFormOf } from '../scene/templates';
import { roomsOf } from '../world';

/** Our templates never point from one row to another, so only what the user assigned counts. */
const assigned = <Entry>(list: Entry[] = []) =>
  list.filter((entry): entry is Extract<Entry, { funNo: string }> => 'funNo' in Object(entry));

const isEmpty = (row: SceneTemplateRow) => [row.triggerList, row.statusList, row.resultList].every((list) => !list?.length);

export const sceneTemplates: Handlers<'ai'> = {
  getSceneCanAddTempListDTO: ({ templateType }, { say }) => ({
    tempList: kinds.map(({ title, desc, ...kind }) => ({
      ...kind,
      title: say(...title),
      desc: say(...desc),
      color: '#0096FF',
    })),
    recommendList: recommended
      .filter(({ manual }) => manual === (templateType === 'manual'))
      .map(({ tempId, title, desc, icon }) => ({ tempId, title: say(...title), desc: say(...desc), icon })),
  }),

  getSceneTemplateDetailDTO: ({ tempId }, context) =>
    templateFormOf(recommended.find((each) => each.tempId === tempId) ?? refuse('This template does not exist.', '模板不存在'), context),

  getSceneTemplateAssignDeviceListDTO({ dataKey, homeStructId }, { home }) {
    const slot = Object.entries(slots).find(([key]) => key === dataKey)?.[1];
    return home.devices
      .filter(({ categoryId, funs }) => categoryId === slot?.categoryId && funs.some(({ funNo }) => funNo === slot?.funNo))
      .sort((one, other) => Number(other.roomId === homeStructId) - Number(one.roomId === homeStructId))
      .map(({ deviceId, name, iconIndex, roomId, categoryId }) => ({
        deviceId,
        deviceName: name,
        iconIndex: String(iconIndex ?? ''),
        desc: roomsOf(home).find(({ structId }) => structId === roomId)?.structName,
        homeStructId: roomId,
        deviceCategoryId: categoryId,
      }));
  },

  saveSceneTemplateDetailDTO({ body }, context) {
    const { dataList, tempName, iconIndex = 'currency', clientClick = 0, structId = '', statusCheckType = 1, timeList = [] } = body;
    const home = managedHome(context);
    if (dataList.some((row) => row.detail?.requiredStatus === 1 && isEmpty(row))) refuse('Please choose a device first.', '请先选择设备');
    return saveForm(context, home, {
      sceneName: tempName,
      iconIndex,
      clientClick,
      structId,
      statusCheckType,
      timeList: timeList.filter((entry): entry is SceneTimeItem => entry.timeLimit !== undefined),
      triggerList: dataList.flatMap((row) => assigned(row.triggerList)),
      statusList: dataList.flatMap((row) => assigned(row.statusList)),
      resultList: dataList.flatMap((row) => assigned(row.resultList)),
    });
  },
};
