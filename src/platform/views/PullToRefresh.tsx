/** To be given to a list as its `refreshControl`. */
export { RefreshControl as PullToRefresh } from 'react-native';
