import { CommonListLoading } from './CommonListLoading';
import { LoadFailed } from './LoadFailed';

/** Stands in for what `useLoad` has not brought yet, and offers a retry after a failure. */
export const NotLoaded = ({ failed, reload }: { failed: boolean; reload: () => void }) =>
  failed ? <LoadFailed retry={reload} /> : <CommonListLoading />;
