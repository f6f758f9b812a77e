import { isOn, numberOf, type Behaviour } from './behaviour';

const SECOND = 1000;
const REPORT_MS = 5 * SECOND;

/** How long the two programmes run, by the code that starts them. */
const programmes: Partial<Record<string, { run: string; seconds: number }>> = {
  1073741824: { run: '1', seconds: 900 },
  2147483648: { run: '2', seconds: 600 },
};
const MASSAGE = '256';
const MASSAGE_TIMER = '512';
const MASSAGE_MODE = '67108864';
const NIGHT_LIGHT = '131072';

const nextLevel = (value: string | undefined) => String((numberOf(value) + 1) % 4);

/** A bed takes codes. The same code starts and ends a programme, which reports for how many seconds it has run. */
export const bed: Behaviour = ({ values }, write, ms) => {
  const seconds = ms / SECOND;
  const running = Object.values(programmes).find((each) => each?.run === values.demo_run);
  const ran = running ? numberOf(values.demo_time) + seconds : 0;
  const goesOn = running && ran < running.seconds;
  let demo = { demo_run: goesOn ? running.run : '0', demo_time: String(goesOn ? Math.round(ran) : 0) };
  let rest = Math.max(0, Math.round(numberOf(values.massage_time) - seconds));
  const changed: Record<string, string> = {};

  const code = write?.funNo === 'bed_control' ? write.funVal : '';
  const programme = programmes[code];
  if (programme) demo = { demo_run: programme.run === demo.demo_run ? '0' : programme.run, demo_time: '0' };
  if (code === MASSAGE) changed.foot_strength = nextLevel(values.foot_strength);
  if (code === MASSAGE_MODE) changed.massage_mode = nextLevel(values.massage_mode);
  if (code === NIGHT_LIGHT) changed.ubb_state = String(!isOn(values.ubb_state));
  // Ten, twenty and thirty minutes, then off.
  if (code === MASSAGE_TIMER) rest = rest > 1200 ? 0 : 600 * (Math.ceil(rest / 600) + 1);
  const again = demo.demo_run !== '0' || rest > 0 ? REPORT_MS : undefined;
  return { values: { ...demo, ...changed, massage_time: String(rest) }, again };
};
