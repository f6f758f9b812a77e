import { Suspense } from 'react';
import { ScrollView } from 'react-native';
import { BasePage } from '#/common/page/BasePage';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { push, type ParamsOf } from '#/navigation/goTo';
import { setScheme } from '#/theme/scheme';
import { useTheme } from '#/theme/theme';
import { sections } from './sections';

/** The whole kit, for developers: its words are English and no texts of the app. */
export default function Gallery({ params }: { params: ParamsOf<'Gallery'> }) {
  const { scheme, size } = useTheme();
  const other = scheme === 'dark' ? 'light' : 'dark';
  const [name, Section] = Object.entries(sections).find(([key]) => key === params.section) ?? ['Gallery', Contents];
  return (
    <BasePage headerTitle={name} headerRight={[{ text: other, onPress: () => setScheme(other) }]}>
      <ScrollView contentContainerStyle={{ paddingBottom: size(60) }}>
        <Suspense>
          <Section />
        </Suspense>
      </ScrollView>
    </BasePage>
  );
}

function Contents() {
  return (
    <Card>
      {Object.keys(sections).map((section, index) => (
        <ListSettingItem key={section} title={section} topLine={index > 0} onPress={() => push('Gallery', { section })} />
      ))}
    </Card>
  );
}
