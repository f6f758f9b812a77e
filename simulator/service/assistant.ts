import { CategoryEnum } from '#/service/kinds';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { understand } from '../cloud/understand';
import { funOf, type Write } from '../device/behaviour';
import { control } from '../device/control';
import { turning } from '../device/light';
import { runScene } from '../scene/run';
import type { Device } from '../world';

const writeFor = (device: Device, on: boolean): Write =>
  device.categoryId === CategoryEnum.curtain ? { funNo: 'status', funVal: on ? '1' : '2' } : turning(device, on);

export const assistant: Handlers<'voice'> = {
  exVoiceMsg({ voiceType, voiceToIds, msg }, context) {
    const { home, say } = context;
    if (voiceType === '1') {
      const speakers = home.devices.filter(({ deviceId }) => voiceToIds.split(',').includes(deviceId)).map(({ name }) => name);
      if (speakers.length === 0) refuse('Choose at least one speaker.', '请至少选择一个设备');
      context.operator.log.add('broadcast', { homeId: home.homeId, msg, speakers });
      return say('Your message was broadcast.', '已广播');
    }

    const refusal = say("Sorry, I can't do that.", '抱歉，我没有听懂');
    const wish = understand(msg, home);
    if (!wish) return refusal;
    if ('scene' in wish) {
      if (wish.scene.sceneStatus !== 1) return say(`${wish.scene.sceneName} is switched off.`, `${wish.scene.sceneName}已停用`);
      runScene(context, home, wish.scene.sceneId);
      return say(`OK, ${wish.scene.sceneName}.`, `好的，已执行${wish.scene.sceneName}`);
    }

    const able = wish.devices.filter((device) => funOf(device, writeFor(device, wish.on).funNo));
    if (able.length === 0) return refusal;
    const reached = able.filter(({ online }) => online);
    if (reached.length === 0) return say("That device doesn't respond.", '设备没有响应');
    for (const device of reached) {
      const { funNo, funVal } = writeFor(device, wish.on);
      control(context, home, device.deviceId, funNo, funVal, () => {}, ['Voice', '语音']);
    }
    return say('OK, done.', '好的');
  },
};
