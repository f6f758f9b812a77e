import type { FunKey } from '#/service/funKey';
import { CategoryEnum } from '#/service/kinds';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { understand } from '../cloud/understand';
import { funOf } from '../device/behaviour';
import { control } from '../device/control';
import { runScene } from '../scene/run';
import type { Device } from '../world';

const writeFor = ({ categoryId }: Device, on: boolean): [funNo: FunKey, funVal: string] =>
  categoryId === CategoryEnum.curtain ? ['status', on ? '1' : '2'] : ['switch', String(on)];

export const assistant: Handlers<'voice'> = {
  exVoiceMsg({ voiceType, voiceToIds, msg }, context) {
    const { home, say } = context;
    if (voiceType === '1') {
      const speakers = home.devices.filter(({ deviceId }) => voiceToIds.split(',').includes(deviceId)).map(({ name }) => name);
      if (speakers.length === 0) refuse('Choose at least one speaker.', '请至少选择一个设备');
      context.operator.log.add('broadcast', { homeId: home.homeId, msg, speakers });
      return say('Your message was broadcast.', '已广播');
    }

    const wish = understand(msg, home);
    if (!wish) return say("Sorry, I can't do that.", '抱歉，我没有听懂');
    if ('scene' in wish) {
      if (wish.scene.sceneStatus !== 1) return say(`${wish.scene.sceneName} is switched off.`, `${wish.scene.sceneName}已停用`);
      runScene(context, home, wish.scene.sceneId);
      return say(`OK, ${wish.scene.sceneName}.`, `好的，已执行${wish.scene.sceneName}`);
    }

    const reached = wish.devices.filter((device) => device.online && funOf(device, writeFor(device, wish.on)[0]));
    if (reached.length === 0) return say("That device doesn't respond.", '设备没有响应');
    for (const device of reached) control(context, home, device.deviceId, ...writeFor(device, wish.on), () => {}, ['Voice', '语音']);
    return say('OK, done.', '好的');
  },
};
