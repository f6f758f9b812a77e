import { useState } from 'react';
import { Text } from 'react-native';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList } from '#/common/list/SettingList';
import { timeHandle } from '#/core/format/time';
import { os } from '#/platform/deviceInfo';
import { HomeKitUtil, type HomeKitHome } from '#/platform/homeKit';
import { makeStyles } from '#/theme/theme';

const ofHome = ['getHomeStructure', 'cleanupEmptyRoomsAndZones', 'getBridges', 'getSceneList'] as const;
const operations = ['checkAuthStatus', 'getHomeList', ...ofHome] as const;
type Operation = (typeof operations)[number];

const MAX_ENTRIES = 50;

function clock() {
  const now = new Date();
  return [now.getHours(), now.getMinutes(), now.getSeconds()].map(timeHandle).join(':');
}

/** For developers: what Apple Home answers. Nothing leads here but its address. */
export default function HomeKitTest() {
  const styles = useStyles();
  const [homeId, setHomeId] = useState('');
  const [homes, setHomes] = useState<HomeKitHome[]>([]);
  const [running, setRunning] = useState<Operation>();
  const [log, setLog] = useState<string[]>([]);
  const note = (...parts: string[]) => setLog((last) => [[clock(), ...parts].join(' '), ...last].slice(0, MAX_ENTRIES));

  async function run(name: Operation) {
    setRunning(name);
    note(name, 'running');
    try {
      const answer = await HomeKitUtil[name](homeId.trim());
      if (name === 'getHomeList') {
        const list = answer as HomeKitHome[];
        setHomes(list);
        if (!homeId) setHomeId(list[0]?.id ?? '');
      }
      note(name, 'success', JSON.stringify(answer, null, 2));
      if (name === 'cleanupEmptyRoomsAndZones' && answer) return await run('getHomeStructure');
    } catch (error) {
      note(name, 'error', error instanceof Error ? `${error.name}: ${error.message}` : JSON.stringify(error));
    }
    setRunning(undefined);
  }

  const input = <LabeledInput key="home" label="Apple home" value={homeId} onChangeText={setHomeId} />;
  return (
    <SettingList
      groups={[
        { title: `HomeKit Util Test, ${os}`, rows: [input] },
        {
          rows: operations.map((name) => ({
            title: name,
            value: running === name ? 'running' : undefined,
            disabled: !!running || (!homeId.trim() && ofHome.some((each) => each === name)),
            onPress: () => void run(name),
          })),
        },
        {
          rows: homes.map(({ id, name, isPrimary, roomCount, accessoryCount }) => ({
            title: `${name}${isPrimary ? ' *' : ''}`,
            explain: id,
            value: `${roomCount ?? 0} / ${accessoryCount ?? 0}`,
            onPress: () => setHomeId(id),
          })),
        },
      ]}
    >
      <Text selectable style={styles.log}>
        {log.join('\n')}
      </Text>
    </SettingList>
  );
}

const useStyles = makeStyles((theme, size) => ({ log: { margin: size(28), fontSize: size(22), color: theme.listTextSub } }));
