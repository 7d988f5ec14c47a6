export class CustomError extends Error {
  override name = 'CustomError';

  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}
