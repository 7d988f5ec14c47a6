import { type Infer, number, object, string, successFlagSchema } from './schema';

export const statusResponseSchema = object({ status: successFlagSchema, message: string });
export type StatusResponse = Infer<typeof statusResponseSchema>;

export const countSchema = object({ count: number });
