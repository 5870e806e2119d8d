declare module '@/api/requests' {
  interface Requests {
    setTeamExhibitionScore: 'teamExhibitionScore' | 'teamId'
  }
}

export {}
