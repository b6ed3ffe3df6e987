import { type Belongings } from '../Effects';

export const dashboardBelongings: Belongings = {
  records: { Feedback: 'isSent == false', Activity: false },
};
