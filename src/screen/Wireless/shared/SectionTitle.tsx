import { Text } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** Stands above a group of cards. */
export function SectionTitle({ title }: { title: string }) {
  return (
    <Text role="heading" style={useStyles().title}>
      {title}
    </Text>
  );
}

const useStyles = makeStyles((theme, size) => ({
  title: { marginTop: size(36), marginHorizontal: size(58), fontSize: size(28), color: theme.title },
}));
