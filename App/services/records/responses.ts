import { type Infer, number, object, string, successFlag } from './schema';

export const statusResponseSchema = object({ status: successFlag, message: string });
export type StatusResponse = Infer<typeof statusResponseSchema>;

export const countSchema = object({ count: number });
