/** The build configuration with which the app works against the sandbox, without an account anywhere. */
export const sandboxValues = (origin: string): Record<string, string> => ({
  EXPO_PUBLIC_ENV: 'development',
  EXPO_PUBLIC_ENV_TYPE: 'production',
  EXPO_PUBLIC_HOST: 'android.example.com',
  EXPO_PUBLIC_GA_ANALYTICS: 'UA-0-1',
  EXPO_PUBLIC_GOOGLE_SIGN_IN_WEB_CLIENT_ID: 'sandbox.apps.googleusercontent.com',
  EXPO_PUBLIC_SANDBOX_ORIGIN: origin,
});
